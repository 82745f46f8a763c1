import { isLoaded, loadAsync } from 'expo-font';
import type { FontLoader } from './types';

export const fontLoader: FontLoader = { isLoaded, load: (family, file) => loadAsync(family, file) };
