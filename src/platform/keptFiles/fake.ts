import type { KeptFiles } from './types';

/** The addresses of the copies. */
export const copies = new Set<string>();

const addressOf = (folder: string, name = '') => `file:///documents/${folder}/${name}`;

export const keptFiles: KeptFiles = {
  keep: async (uri, folder, name) => {
    if (uri.startsWith(addressOf(folder))) return uri;
    copies.add(addressOf(folder, name));
    return addressOf(folder, name);
  },
  open: async (stored) => (copies.has(stored) ? stored : null),
  removeFolder: async (folder) => {
    for (const copy of copies) if (copy.startsWith(addressOf(folder))) copies.delete(copy);
  },
};
