import type { AccessibilityRole } from 'react-native';

/** Taps on one place that follow each other within this time are one press. */
const RUN_MS = 400;
/** How far apart they may land, in points. */
const REACH = 32;
/** A touch that has pressed nothing by then hardly will: the next press is that of a key, or of a screen reader. */
const PRESS_MS = 1000;

const NOBODY = {};
const COVER = {};

/** The last touch, and what took the one press of the run that it belongs to. */
let run: { at: number; x: number; y: number; taker?: unknown } = { at: Number.NEGATIVE_INFINITY, x: 0, y: 0 };
/** When the app heard of the last touch, as long as no press has come of it. */
let heardAt = Number.NEGATIVE_INFINITY;

/** Hears each touch of the app, whatever it lands on. `at` is when the finger was there, however late the app hears it. */
export function noteTouch(x: number, y: number, at: number) {
  const goesOn = at - run.at < RUN_MS && Math.hypot(x - run.x, y - run.y) <= REACH;
  run = { ...(goesOn && run), at, x, y };
  heardAt = performance.now();
}

/** The finger has gone. A browser presses only now, however long the finger was there. */
export function noteLift() {
  if (heardAt > Number.NEGATIVE_INFINITY) heardAt = performance.now();
}

/**
 * The last touch has landed on a cover. That may go before the finger does, and a browser then clicks on what lies
 * under it: this touch presses nothing, nor does the rest of its run.
 */
export function wasteRun() {
  run.taker ??= COVER;
}

/**
 * Whether a press counts. Impatient fingers tap in runs: the first tap may have changed what lies under them, and the
 * others must neither do it again nor press what has come in its place. A control that counts taps hears all of its own.
 */
export function takePress(control: unknown = NOBODY, countsTaps = false) {
  const isOfTouch = performance.now() - heardAt < PRESS_MS;
  heardAt = Number.NEGATIVE_INFINITY;
  const isFirst = !run.taker;
  // So does one that a busy app was slow to make: the taps after it belong to the same run.
  run.taker ??= control;
  return !isOfTouch || isFirst || (countsTaps && run.taker === control);
}

/** The second tap on a switch or a box takes the first one back: it is no repetition. */
export const flips = (role?: AccessibilityRole) => role === 'switch' || role === 'checkbox';
