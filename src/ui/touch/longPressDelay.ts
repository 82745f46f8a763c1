/** Platforms count a long press from the moment the press is shown: this counts it from the touch. */
export const seuilAppuiLongCompense = (delayLongPress: number | undefined, delayPressIn: number) =>
  delayLongPress === undefined ? undefined : Math.max(10, delayLongPress - delayPressIn);
