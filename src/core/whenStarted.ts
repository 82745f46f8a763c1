let tell = () => {};
const started = new Promise<void>((resolve) => {
  tell = resolve;
});

/** The first screen stands and the opening is over. */
export const markStarted = () => tell();

/** For work that nobody waits for, and that would slow the start. */
export const whenStarted = () => started;
