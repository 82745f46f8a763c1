interface Area {
  /** The keyboard's height at this moment, and when it was last up. */
  liveKb: number;
  rememberedKb: number;
  /** The panel is open, or is giving way to a keyboard that hasn't come yet. */
  holdsPlace: boolean;
  /** The keyboard is up for the panel's own search: the panel then stands on it. */
  isSearching: boolean;
  bottomInset: number;
}

/** The room under the composer, above the system's bar. */
export function keyboardAreaHeight({ liveKb, rememberedKb, holdsPlace, isSearching, bottomInset }: Area): number {
  'worklet';
  return Math.max(Math.max(liveKb, holdsPlace ? rememberedKb : 0) + (isSearching ? liveKb : 0) - bottomInset, 0);
}

let lastHeight = 300;

/** The panel of a chat that was just opened is as high as the last keyboard of any other. */
export const lastKeyboardHeight = () => lastHeight;

export function rememberKeyboardHeight(height: number) {
  lastHeight = height;
}
