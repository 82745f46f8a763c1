import { Animated } from 'react-native';
import type { Turning } from './turning';

export type { Turning };

type Clock = Turning & { startedAt?: number };

const clocks = new WeakMap<object, Clock>();

/** What lies behind a value worked out from others. */
interface Derived {
  _parent?: Derived;
}

export function turningClock(turning: Turning) {
  const clock = new Animated.Value(0);
  clocks.set(clock, { ...turning });
  return clock;
}

/** In a browser the elements turn by themselves: see `turnElement`. */
export const turn = (_clock: Animated.Value, _turning: Turning) => () => {};

function clockBehind(value: object): Animated.Value | undefined {
  if (clocks.has(value)) return value as Animated.Value;
  const { _parent } = value as Derived;
  return _parent && clockBehind(_parent);
}

/** Between two of them the browser draws a straight line. */
const STEPS = 24;

/**
 * Hands an element that follows a turning clock to the browser, which moves it without the script: a script that writes
 * each frame of a small decoration takes as long as scrolling the page. Answers what stops it, or nothing.
 */
export function turnElement(element: HTMLElement, values: readonly object[], look: () => Record<string, string>) {
  const clock = values[0] && clockBehind(values[0]);
  const turning = clock && clocks.get(clock);
  if (!turning || !values.every((value) => clockBehind(value) === clock)) return;
  const frames = Array.from({ length: STEPS + 1 }, (_, step) => {
    clock.setValue(step / STEPS);
    return Object.fromEntries(Object.entries(look()).filter(([, value]) => value));
  });
  clock.setValue(0);
  const { duration, turns = Infinity } = turning;
  const animation = element.animate(frames, { duration, iterations: turns, fill: 'forwards' });
  turning.startedAt ??= Number(document.timeline.currentTime);
  animation.startTime = turning.startedAt;
  return () => animation.cancel();
}
