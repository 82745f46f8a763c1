import { useCallback, useSyncExternalStore } from 'react';
import { onServerClockSet, serverNow } from '#/core/serverClock';

const LONGEST_TIMER = 2_147_483_647;
/** Timers may fire a little early. */
const MARGIN = 50;

/** Tells when the moment comes, and when the app returns from a rest in which it may have come. */
function followMoment(moment: number, tell: () => void) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const arm = () => {
    clearTimeout(timer);
    const left = moment - serverNow();
    if (left > 0) timer = setTimeout(check, Math.min(left + MARGIN, LONGEST_TIMER));
  };
  const check = () => {
    tell();
    arm();
  };
  arm();
  const stop = onServerClockSet(check);
  return () => {
    clearTimeout(timer);
    stop();
  };
}

const nothing = () => {};

/** Whether a moment has come, by the server's clock. Turns by itself; what has no moment never does. */
export function useIsPast(moment: number | null): boolean {
  const subscribe = useCallback(
    (tell: () => void) => (moment === null ? nothing : followMoment(moment, tell)),
    [moment],
  );
  const isPast = () => moment !== null && serverNow() >= moment;
  return useSyncExternalStore(subscribe, isPast, isPast);
}
