export const GHOST_TAP_WINDOW_MS = 400;

/** Answers whether a tap may go through: one that follows the last accepted one too soon is its echo. */
export function createGhostTapGuard(windowMs = GHOST_TAP_WINDOW_MS) {
  let accepted = 0;
  return function pass(now = Date.now()) {
    // A clock that was set back mustn't close it for as long.
    if (now >= accepted && now - accepted < windowMs) return false;
    accepted = now;
    return true;
  };
}
