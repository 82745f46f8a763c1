import { useState } from 'react';

export const DOUBLE_TAP_MS = 400;

/** A tap may take away what it was on. The second half of a double tap must not reach what came in its place. */
export function createTapGuard() {
  let moved = { what: '', at: Number.NEGATIVE_INFINITY };
  return {
    /** Something has moved under the finger: another row, or `what` has another button there now. */
    hasMoved: (what = '') => {
      moved = { what, at: performance.now() };
    },
    isSecondTap: (what = '') => moved.what === what && performance.now() - moved.at < DOUBLE_TAP_MS,
  };
}

export const useTapGuard = () => useState(createTapGuard)[0];
