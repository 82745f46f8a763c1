const LOOK_EVERY_MS = 1000;

/** By the clock: a phone's timers rest while it sleeps, and would let a call ring long after everybody has gone. */
export function createDeadline() {
  let looks: ReturnType<typeof setInterval> | undefined;
  const clear = () => {
    clearInterval(looks);
    looks = undefined;
  };
  return {
    clear,
    isRunning: () => looks !== undefined,
    /** In place of the last one. */
    set: (ms: number, onPassed: () => void) => {
      clear();
      const end = Date.now() + ms;
      looks = setInterval(() => {
        if (Date.now() < end) return;
        clear();
        onPassed();
      }, LOOK_EVERY_MS);
    },
  };
}
