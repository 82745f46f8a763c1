// npm run stress [name]: the app's own code, while the server does all that a server can do to it. Fails when anything
// is missing, done twice, or shown wrongly. STRESS_SEED repeats a run's choices, STRESS_KINDS narrows the money's,
// STRESS_ACTIONS sets how much each run does.
import { fork } from 'node:child_process';
import { once } from 'node:events';
import { endsWithThis } from './endsWithThis.mjs';
import { refuse } from './refuse.mjs';
import type { Result } from './stress/oneWorld.ts';

/** A run waits most of its time, so several worlds share it, each in a process of its own. */
const RUNS = {
  money: { actions: 10_000, worlds: 8 },
  messages: { actions: 1200, worlds: 1 },
};
const ACTIONS_A_WORLD = 500;

async function inAWorld(run: string, seed: number, actions: number): Promise<Result> {
  const world = endsWithThis(fork(new URL('./stress/oneWorld.ts', import.meta.url), [run, seed, actions].map(String)));
  let result: Result = { figures: {}, faults: ['The run ended without a result: see above.'] };
  world.once('message', (told: Result) => (result = told));
  await once(world, 'close');
  return { ...result, faults: result.faults.map((fault) => `seed ${seed}: ${fault}`) };
}

/** Every world words a figure alike: its numbers are added place by place. */
function added(lines: string[]) {
  const numbers = lines.map((line) => line.match(/\d+/g)?.map(Number) ?? []);
  let place = -1;
  return lines[0]?.replace(/\d+/g, () => {
    place += 1;
    return String(numbers.reduce((sum, all) => sum + (all[place] ?? 0), 0));
  });
}

/** A whole number from the environment. */
function setting(name: string, usual: number, least: number) {
  const number = Number(process.env[name] ?? usual);
  if (!Number.isInteger(number) || number < least) {
    refuse(`${name} must be a whole number, ${least} or more, not "${process.env[name]}".`);
  }
  return number;
}

const only = process.argv[2];
if (only && !Object.hasOwn(RUNS, only)) {
  refuse(`No run is called ${only}: choose one of ${Object.keys(RUNS).join(', ')}.`);
}
for (const [run, plan] of Object.entries(RUNS).filter(([name]) => !only || name === only)) {
  const started = performance.now();
  const seed = setting('STRESS_SEED', Math.floor(Math.random() * 1_000_000), 0);
  const actions = setting('STRESS_ACTIONS', plan.actions, 1);
  const worlds = Math.min(plan.worlds, Math.ceil(actions / ACTIONS_A_WORLD));
  const results = await Promise.all(
    Array.from({ length: worlds }, (_, index) => inAWorld(run, seed + index, Math.ceil(actions / worlds))),
  );

  const refusal = results.find((result) => result.refusal)?.refusal;
  if (refusal) refuse(refusal);

  const told = results.flatMap(({ figures }) => Object.entries(figures));
  const figures = [...Map.groupBy(told, ([name]) => name)].map(([name, all]) => [
    name,
    added(all.map(([, line]) => String(line))),
  ]);
  const seconds = Math.round((performance.now() - started) / 1000);
  for (const [name, value] of [...Object.entries({ run, seed, worlds, seconds }), ...figures]) {
    console.log(`${String(name).padEnd(34)}${value}`);
  }
  const faults = results.flatMap((result) => result.faults);
  for (const fault of faults.slice(0, 20)) console.log(`✗ ${fault}`);
  console.log(faults.length ? `${faults.length} faults\n` : 'Everything is where it belongs.\n');
  if (faults.length > 0) process.exitCode = 1;
}
