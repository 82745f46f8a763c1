import { monitoring } from '#/platform/monitoring';

// While a row is being swiped, live updates of its list wait: rows must not move under the finger.
const EXPIRATION_GLISSADE_MS = 1500;

let openSwipes = 0;
let epoch = 0;
let queue: (() => void)[] = [];
let safety: ReturnType<typeof setTimeout> | undefined;

function stopSafety() {
  clearTimeout(safety);
  safety = undefined;
}

function flush() {
  stopSafety();
  const calls = queue;
  queue = [];
  for (const call of calls) {
    try {
      call();
    } catch (error) {
      monitoring.captureException(error);
    }
  }
}

/** Call it when a swipe opens, and the answered function when it ends. */
export function ouvrirGlissade(): () => void {
  openSwipes += 1;
  // A swipe whose end is never told holds updates back for this long at most.
  safety ??= setTimeout(() => {
    openSwipes = 0;
    flush();
  }, EXPIRATION_GLISSADE_MS);
  const openedIn = epoch;
  let isOpen = true;
  return () => {
    if (!isOpen || openedIn !== epoch) return;
    isOpen = false;
    openSwipes = Math.max(0, openSwipes - 1);
    if (openSwipes === 0) flush();
  };
}

export const differerPendantGlissade =
  <Args extends unknown[]>(handler: (...args: Args) => void) =>
  (...args: Args) => {
    if (openSwipes > 0) queue.push(() => handler(...args));
    else handler(...args);
  };

/** Drops what waits, without running it. */
export function purgerGlissade() {
  epoch += 1;
  openSwipes = 0;
  queue = [];
  stopSafety();
}
