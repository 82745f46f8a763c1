/** Long enough for a transition, short enough that a busy screen still gets its turn. */
const PATIENCE_MS = 3000;

/** Resolves once the script thread has nothing more urgent to do, such as a transition or a list being drawn. */
export const whenIdle = () =>
  new Promise<void>((resolve) => {
    // Not every browser can tell when it is idle.
    if (typeof requestIdleCallback !== 'function') setTimeout(resolve, 0);
    else requestIdleCallback(() => resolve(), { timeout: PATIENCE_MS });
  });
