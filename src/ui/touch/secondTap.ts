import { useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { DOUBLE_TAP_MS, notePress } from '#/core/doubleTap';

/** How far apart the two halves of a double tap may land, in points. */
const DOUBLE_TAP_REACH = 32;

interface Tap {
  at: number;
  x: number;
  y: number;
  control: unknown;
  name: string | undefined;
}

let last: Tap | undefined;

function tapOf(event: GestureResponderEvent | undefined, name: string | undefined): Tap | undefined {
  // The phone and the browser spell its time differently.
  const {
    pageX: x,
    pageY: y,
    timestamp,
    timeStamp,
  } = (event?.nativeEvent ?? {}) as {
    pageX?: number;
    pageY?: number;
    timestamp?: number;
    timeStamp?: number;
  };
  // A key or a screen reader presses without a place, and never by half.
  if (!x || !y) return undefined;
  // When the finger was there, however busy the app has been since.
  return { at: timestamp || timeStamp || performance.now(), x, y, control: event?.currentTarget, name };
}

/**
 * The first half of a double tap may have changed what lies under the finger. Its second half only counts for the
 * control that took the first, and only while that does the same: `name` is the control's own.
 */
export function isStraySecondTap(event: GestureResponderEvent | undefined, name: string | undefined) {
  const tap = tapOf(event, name);
  const before = last;
  const isRepeat =
    tap !== undefined &&
    before !== undefined &&
    tap.at - before.at < DOUBLE_TAP_MS &&
    Math.hypot(tap.x - before.x, tap.y - before.y) <= DOUBLE_TAP_REACH;
  notePress(isRepeat);
  if (!tap) return false;
  const isStray = isRepeat && (tap.control !== before.control || tap.name !== before.name);
  // A third tap in a row is held against the first one too, not against what the second fell on.
  last = isStray ? { ...tap, control: before.control, name: before.name } : tap;
  return isStray;
}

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
