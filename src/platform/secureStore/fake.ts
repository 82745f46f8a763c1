import { failNext, memoryStore } from '#/platform/testing/memoryStore';
import type { SecureStore } from './types';

export type { SecureStore } from './types';

export const stored = new Map<string, string>();
export const failing = failNext<keyof SecureStore>();

export const secureStore: SecureStore = {
  ...memoryStore(stored, failing),
  getItemSync: (key) => {
    failing.check('getItemSync');
    return stored.get(key) ?? null;
  },
};
