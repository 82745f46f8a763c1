import { useFonts } from 'expo-font';
import { faces } from './faces';

export function useAppFonts() {
  const [loaded, error] = useFonts(faces);
  return { loaded, error, settled: loaded || error !== null };
}
