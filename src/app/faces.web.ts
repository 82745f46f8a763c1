/** The page asks for these files before any script runs: public/index.html names the same ones. */
export const faces = {
  Geist_400Regular: '/fonts/Geist_400Regular.woff2',
  Geist_500Medium: '/fonts/Geist_500Medium.woff2',
  Geist_600SemiBold: '/fonts/Geist_600SemiBold.woff2',
  Geist_700Bold: '/fonts/Geist_700Bold.woff2',
  Geist_800ExtraBold: '/fonts/Geist_800ExtraBold.woff2',
  Geist_400Regular_Italic: '/fonts/Geist_400Regular_Italic.woff2',
  Geist_500Medium_Italic: '/fonts/Geist_500Medium_Italic.woff2',
};
