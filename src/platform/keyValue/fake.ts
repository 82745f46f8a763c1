import { failNext, memoryStore } from '#/platform/testing/memoryStore';
import type { KeyValueStore } from './types';

export type { KeyValueStore } from './types';

/** What the store holds, for tests to fill and to read. */
export const stored = new Map<string, string>();
/** Makes the next calls of one operation fail, such as `failing.next('getItem', 2)`. */
export const failing = failNext<keyof KeyValueStore>();

export const keyValue: KeyValueStore = {
  ...memoryStore(stored, failing),
  getAllKeys: async () => {
    failing.check('getAllKeys');
    return [...stored.keys()];
  },
  multiRemove: async (keys) => {
    failing.check('multiRemove');
    for (const key of keys) stored.delete(key);
  },
};
