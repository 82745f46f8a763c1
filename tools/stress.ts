// npm run stress: bets and cancellations through the app's own code, while the server does all that a server can do to
// them. Fails when a single hundredth is missing, taken twice, or shown wrongly. STRESS_SEED repeats a run.
import { runAppCode, speedUp } from './stress/appInNode.ts';

const SPEED = 20;
/** In real time; the run ends earlier when all is done. */
const LONGEST_MS = 8 * 60_000;

const say = console.log;
// The app writes down each failure for its developers; there will be thousands.
console.log = () => {};

const started = performance.now();
speedUp(SPEED);
runAppCode();
const { stress } = await import('./stress/stress.ts');
const seed = Number(process.env.STRESS_SEED ?? Math.floor(Math.random() * 1_000_000));
const { figures, faults } = await stress({
  seed,
  speed: SPEED,
  actions: Number(process.env.STRESS_ACTIONS ?? 1200),
  isLate: () => performance.now() - started > LONGEST_MS,
});

const seconds = Math.round((performance.now() - started) / 1000);
for (const [name, value] of Object.entries({ seed, seconds, ...figures })) say(`${name.padEnd(34)}${value}`);
for (const fault of faults.slice(0, 20)) say(`✗ ${fault}`);
say(faults.length ? `${faults.length} faults` : 'Every hundredth is where it belongs.');
process.exit(faults.length ? 1 : 0);
