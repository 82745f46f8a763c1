import type { KeptFiles } from './types';

/** The stored address of each file that is open: a "blob:" address ends with the page. */
const opened = new Map<string, string>();

const addressOf = (folder: string, name = '') => `/${folder}/${name}`;

// A folder is one of the browser's caches.
export const keptFiles: KeptFiles = {
  keep: async (uri, folder, name) => {
    const known = opened.get(uri);
    if (known && (await caches.match(known, { cacheName: folder }))) return known;
    const [cache, content] = await Promise.all([caches.open(folder), fetch(uri)]);
    await cache.put(addressOf(folder, name), new Response(await content.blob()));
    return addressOf(folder, name);
  },
  open: async (stored) => {
    const content = await caches.match(stored);
    if (!content) return null;
    const uri = URL.createObjectURL(await content.blob());
    opened.set(uri, stored);
    return uri;
  },
  removeFolder: async (folder) => {
    await caches.delete(folder);
  },
};
