import { appState } from '#/platform/appState';
import { REPRISE_MIN_MS } from './balayageBandeau';

/** Nobody reads what is told while the app is away: that time doesn't count. Answers how to stop watching. */
export function whileAway(hold: () => void, resume: () => void) {
  const follow = (phase = appState.current()) => (phase === 'active' ? resume() : hold());
  follow();
  return appState.subscribe(follow);
}

/** A time that a finger can hold. */
export function createCountdown() {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let deadline = 0;
  let left: number | undefined;
  let onEnd = () => {};

  function stop() {
    clearTimeout(timer);
    timer = undefined;
    left = undefined;
  }

  function start(ms: number, end = onEnd) {
    stop();
    onEnd = end;
    deadline = performance.now() + ms;
    timer = setTimeout(end, ms);
  }

  return {
    start,
    stop,
    hold: () => {
      if (timer === undefined) return;
      stop();
      left = Math.max(0, deadline - performance.now());
    },
    /** Answers how long it runs from now on; nothing when it wasn't held. */
    resume: () => {
      if (left === undefined) return;
      const ms = Math.max(REPRISE_MIN_MS, left);
      start(ms);
      return ms;
    },
  };
}
