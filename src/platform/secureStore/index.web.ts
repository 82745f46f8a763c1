import type { SecureStore } from './types';

export type { SecureStore } from './types';

// A browser has no store that scripts of the page can't read. The web version is for work and tests.
export const secureStore: SecureStore = {
  getItem: async (key) => localStorage.getItem(key),
  setItem: async (key, value) => localStorage.setItem(key, value),
  removeItem: async (key) => localStorage.removeItem(key),
  getItemSync: (key) => localStorage.getItem(key),
};
