/** The sandbox's own time: the past is played at its own moments, and a test can let an hour go by at once. */
export function createClock(realNow: () => number = Date.now) {
  let held: number | undefined;
  let ahead = 0;
  return {
    now: () => held ?? realNow() + ahead,
    iso: () => new Date(held ?? realNow() + ahead).toISOString(),
    advance: (ms: number) => {
      ahead += ms;
    },
    hold: (moment: number) => {
      held = moment;
    },
    release: () => {
      held = undefined;
    },
  };
}

export type Clock = ReturnType<typeof createClock>;

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;
