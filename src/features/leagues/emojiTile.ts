export const PART_EMOJI_VIGNETTE = 0.88;

export const tailleEmojiDeVignette = (width: number) => Math.round(width * PART_EMOJI_VIGNETTE);

/** A league's emoji in the place of its picture. The text must not follow the system font size. */
export const styleEmojiDeVignette = (width: number) =>
  ({
    width,
    fontSize: tailleEmojiDeVignette(width),
    lineHeight: width,
    textAlign: 'center',
    textAlignVertical: 'center',
    includeFontPadding: false,
  }) as const;
