import type { Files, SavedAs } from './types';

export type { Files, SavedAs } from './types';

/** What was saved, in order. */
export const saved: (SavedAs & { uri: string })[] = [];
export const folder = { next: 'saved' as 'saved' | 'cancelled' | Error };

/** The texts in the cache, by address. */
export const cached = new Map<string, string>();

export const files: Files = {
  writeToCache: async (fileName, text) => {
    const uri = `file:///cache/${fileName}`;
    cached.set(uri, text);
    return uri;
  },
  removeFromCache: async (beginning) => {
    for (const uri of cached.keys()) if (uri.startsWith(`file:///cache/${beginning}`)) cached.delete(uri);
  },
  saveToFolder: async (uri, as) => {
    if (folder.next instanceof Error) throw folder.next;
    if (folder.next === 'saved') saved.push({ ...as, uri });
    return folder.next;
  },
};
