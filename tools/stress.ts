// npm run stress [name]: the app's own code, while the server does all that a server can do to it. Fails when anything
// is missing, done twice, or shown wrongly. STRESS_SEED repeats a run's choices, STRESS_KINDS narrows the money's.
import { spawnSync } from 'node:child_process';
import { runAppCode, speedUp } from './stress/appInNode.ts';

const RUNS = {
  money: () => import('./stress/stress.ts'),
  messages: () => import('./stress/messages/stress.ts'),
};

const SPEED = 20;
/** In real time; a run ends earlier when all is done. */
const LONGEST_MS = 8 * 60_000;

const asked = Object.entries(RUNS).find(([name]) => name === process.argv[2]);
if (!asked) {
  // The app reads the server's address once: each run needs a process of its own.
  const ends = Object.keys(RUNS).map((name) =>
    spawnSync(process.execPath, [import.meta.filename, name], { stdio: 'inherit' }),
  );
  process.exit(ends.every(({ status }) => status === 0) ? 0 : 1);
}

const say = console.log;
// The app writes down each failure for its developers; there will be thousands.
console.log = () => {};

const [run, load] = asked;
const started = performance.now();
speedUp(SPEED);
runAppCode();
const { stress } = await load();
const seed = Number(process.env.STRESS_SEED ?? Math.floor(Math.random() * 1_000_000));
const { figures, faults } = await stress({
  seed,
  speed: SPEED,
  actions: Number(process.env.STRESS_ACTIONS ?? 1200),
  isLate: () => performance.now() - started > LONGEST_MS,
});

const seconds = Math.round((performance.now() - started) / 1000);
for (const [name, value] of Object.entries({ run, seed, seconds, ...figures })) say(`${name.padEnd(34)}${value}`);
for (const fault of faults.slice(0, 20)) say(`✗ ${fault}`);
say(faults.length ? `${faults.length} faults\n` : 'Everything is where it belongs.\n');
process.exit(faults.length ? 1 : 0);
