export const DOUBLE_TAP_MS = 400;

let secondHalfAt = Number.NEGATIVE_INFINITY;

/** The touchables tell it of each press before they pass it on. */
export function notePress(isSecondOfTwo: boolean) {
  secondHalfAt = isSecondOfTwo ? performance.now() : Number.NEGATIVE_INFINITY;
}

/** Whether the press that is being dealt with is the second half of a double tap: the first has had its outcome. */
export const isSecondHalf = () => performance.now() - secondHalfAt < DOUBLE_TAP_MS;
