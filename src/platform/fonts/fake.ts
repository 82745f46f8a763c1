import type { FontLoader } from './types';

const loaded = new Set<string>();

export const fontLoader: FontLoader = {
  isLoaded: (family) => loaded.has(family),
  load: async (family) => void loaded.add(family),
};
