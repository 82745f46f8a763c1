// One sandbox and one app, which reads the server's address only once: `tools/stress.ts` starts it and hears its result.
import { runAppCode, speedUp } from './appInNode.ts';

export interface Result {
  figures: Record<string, string | number>;
  faults: string[];
  /** Why there was no run at all. */
  refusal?: string;
}

const SPEED = 20;
/** In real time; a run ends earlier when all is done. */
const LONGEST_S = 12 * 60;

// The app writes down each failure for its developers; there will be thousands.
console.log = () => {};

const [run, seed, actions] = process.argv.slice(2);
speedUp(SPEED);
runAppCode();
const { stress } = await (run === 'money' ? import('./stress.ts') : import('./messages/stress.ts'));
const result: Result = await stress({
  seed: Number(seed),
  speed: SPEED,
  actions: Number(actions),
  isLate: () => process.uptime() > LONGEST_S,
});
process.send?.(result, () => process.exit());
