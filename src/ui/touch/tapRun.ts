/** Taps on one place that follow each other within this time are one press. */
const RUN_MS = 400;
/** How far apart they may land, in points. */
const REACH = 32;

const NOBODY = {};

/** The last touch, and what took the one press of the run that it belongs to. */
let run: { at: number; x: number; y: number; taker?: unknown } = { at: Number.NEGATIVE_INFINITY, x: 0, y: 0 };
/** No press has come of the last touch yet. Keys and screen readers press without one. */
let isTouched = false;

/** Hears each touch of the app, whatever it lands on. `at` is when the finger was there, however late the app hears it. */
export function noteTouch(x: number, y: number, at: number) {
  const goesOn = at - run.at < RUN_MS && Math.hypot(x - run.x, y - run.y) <= REACH;
  run = { ...(goesOn && run), at, x, y };
  isTouched = true;
}

/**
 * Whether a press counts. Impatient fingers tap in runs: the first tap may have changed what lies under them, and the
 * others must neither do it again nor press what has come in its place. A control that counts taps hears all of its own.
 */
export function takePress(control: unknown = NOBODY, countsTaps = false) {
  if (!isTouched) return true;
  isTouched = false;
  const isFirst = !run.taker;
  run.taker ??= control;
  return isFirst || (countsTaps && run.taker === control);
}
