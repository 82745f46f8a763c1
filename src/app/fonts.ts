import { useFonts } from 'expo-font';

/** A phone build carries these faces (see app.json), and then waits for none of them. */
const faces = {
  Geist_400Regular: require('#assets/fonts/Geist_400Regular.ttf'),
  Geist_500Medium: require('#assets/fonts/Geist_500Medium.ttf'),
  Geist_600SemiBold: require('#assets/fonts/Geist_600SemiBold.ttf'),
  Geist_700Bold: require('#assets/fonts/Geist_700Bold.ttf'),
  Geist_800ExtraBold: require('#assets/fonts/Geist_800ExtraBold.ttf'),
  Geist_400Regular_Italic: require('#assets/fonts/Geist_400Regular_Italic.ttf'),
  Geist_500Medium_Italic: require('#assets/fonts/Geist_500Medium_Italic.ttf'),
};

export function useAppFonts() {
  const [loaded, error] = useFonts(faces);
  return { loaded, error, settled: loaded || error !== null };
}
