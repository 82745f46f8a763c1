import type { Mishap } from '../../sandbox/base/mishaps.ts';
import type { createRandom } from '../../sandbox/base/random.ts';
import { type Sandbox, startSandbox } from '../../sandbox/startSandbox.ts';

type Random = ReturnType<typeof createRandom>;

/** Longer than the app waits: the server does the work after it has given up. */
export const LONGEST_DELAY_S = 24;

const KINDS: readonly Omit<Mishap, 'route'>[] = [
  { kind: 'delay', seconds: 2 },
  { kind: 'delay', seconds: 12 },
  { kind: 'delay', seconds: LONGEST_DELAY_S },
  { kind: 'cut' },
  { kind: 'cut', afterwards: true },
  { kind: 'failure' },
  { kind: 'failure', afterwards: true },
  { kind: 'busy', seconds: 1 },
  { kind: 'busy', seconds: 1, times: 2 },
  { kind: 'expired' },
  { kind: 'expired', times: 2 },
  { kind: 'silence' },
];
const MOST_AT_ONCE = 2;
const ROUTES = ['GET /bets', 'GET /', ''];

/** A sandbox on which nobody can rely. It keeps its world and its address when it starts again. */
export async function createTrouble(random: Random) {
  let sandbox: Sandbox = await startSandbox();
  const { url, world } = sandbox;
  const port = Number(new URL(url).port);
  const counts = { mishaps: 0, restarts: 0 };
  let restarting: Promise<void> | undefined;

  async function startAgain() {
    counts.restarts += 1;
    await sandbox.stop();
    sandbox = await startSandbox({ port, world });
  }

  return {
    url,
    world,
    counts,
    /** Something for the next requests to run into, or nothing. Half of it aims at `route`. */
    plan: (route = '') => {
      // What nobody has run into yet still waits for somebody.
      const room = MOST_AT_ONCE - sandbox.mishaps.planned().length;
      for (let left = Math.min(room, random.between(0, 2)); left > 0; left -= 1) {
        const { kind, ...details } = random.pick(KINDS);
        sandbox.mishaps.next(kind, { ...details, route: random.next() < 0.5 ? route : random.pick(ROUTES) });
        counts.mishaps += 1;
      }
    },
    restart: () => {
      restarting ??= startAgain().finally(() => {
        restarting = undefined;
      });
      return restarting;
    },
    othersPlay: () => sandbox.life.step(),
    calm: async () => {
      await restarting;
      sandbox.mishaps.clear();
    },
    stop: () => sandbox.stop(),
  };
}
