/** The faces as the app shell registers them. */
export const fontFamily = {
  regular: 'Geist_400Regular',
  medium: 'Geist_500Medium',
  semiBold: 'Geist_600SemiBold',
  bold: 'Geist_700Bold',
  affiche: 'Geist_800ExtraBold',
  regularItalic: 'Geist_400Regular_Italic',
  mediumItalic: 'Geist_500Medium_Italic',
} as const;

export type FaceKey = keyof typeof fontFamily;
export type FaceName = (typeof fontFamily)[FaceKey];

export const fontWeight = fontFamily;

/** Amounts share the text faces: their digits align through "tabular-nums". */
export const monoFamilyV2 = {
  regular: fontFamily.regular,
  medium: fontFamily.medium,
  semiBold: fontFamily.semiBold,
  bold: fontFamily.bold,
};

export const interFont = {
  light: fontFamily.regular,
  regular: fontFamily.regular,
  medium: fontFamily.medium,
  semiBold: fontFamily.semiBold,
  bold: fontFamily.bold,
  extraBold: fontFamily.bold,
};

// Dark ink on a light page looks thinner than the reverse: light mode takes the next weight.
export const bodyFont = (isDark: boolean) => (isDark ? fontFamily.regular : fontFamily.medium);
export const bodyItalicFont = (isDark: boolean) => (isDark ? fontFamily.regularItalic : fontFamily.mediumItalic);
export const captionFont = (isDark: boolean) => (isDark ? fontFamily.regular : fontFamily.semiBold);
export const captionBoldFont = (isDark: boolean) => (isDark ? fontFamily.semiBold : fontFamily.bold);
export const bodyBoldFont = (_isDark?: boolean) => fontFamily.semiBold;
export const captionSpacing = (_isDark?: boolean) => 0;
export const interBodyFont = bodyFont;
export const interBoldFont = bodyBoldFont;
export const interNameFont = bodyBoldFont;
