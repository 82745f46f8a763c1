import { notifyManager } from '@tanstack/react-query';

type Change = () => void;

/**
 * Makes a change at once when it comes alone, and those of a burst together: the cache tells its screens of them a few
 * times a second, whatever the server pushes.
 */
export function createRhythm(pause: number) {
  let waiting: Change[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;

  const makeAll = () => {
    const due = waiting;
    waiting = [];
    timer = due.length > 0 ? setTimeout(makeAll, pause) : undefined;
    notifyManager.batch(() => {
      for (const change of due) change();
    });
  };

  return {
    add(change: Change) {
      waiting.push(change);
      if (timer === undefined) makeAll();
    },
    stop() {
      clearTimeout(timer);
      timer = undefined;
      waiting = [];
    },
  };
}
