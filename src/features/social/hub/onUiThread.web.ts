/** A browser has one thread. */
export const onUiThread = <Args extends unknown[], Answer>(run: (...args: Args) => Answer, ...args: Args) =>
  run(...args);
