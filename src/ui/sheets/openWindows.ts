import { modaleOuverte } from '#/core/bannerBus';

/** How to close each open window, the topmost last. */
const open = new Set<() => void>();

const LONGEST_CLOSING_MS = 1000;

export function registerWindow(close: () => void) {
  open.add(close);
  return () => {
    open.delete(close);
  };
}

/**
 * A screen that something outside asks for would open under the windows, which stay on top: they close first. One that
 * can't be left, as while ZUV move in it, goes on; the screen then stands under it.
 */
export function withoutWindows(go: () => void) {
  if (!modaleOuverte.read()) return go();
  let stop = () => {};
  const finish = () => {
    stop();
    clearTimeout(timer);
    go();
  };
  const timer = setTimeout(finish, LONGEST_CLOSING_MS);
  stop = modaleOuverte.subscribe(() => {
    if (!modaleOuverte.read()) finish();
  });
  for (const close of [...open].reverse()) close();
}
