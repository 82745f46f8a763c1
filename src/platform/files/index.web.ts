import type { Files } from './types';

export type { Files, SavedAs } from './types';

export const files: Files = {
  writeToCache: async (_fileName, text) => URL.createObjectURL(new Blob([text])),
  // What `writeToCache` makes lives no longer than the page.
  removeFromCache: async () => {},
  // The browser has its own way of asking where, and doesn't tell what the member answered.
  saveToFolder: async (uri, { name, mimeType }) => {
    const link = document.createElement('a');
    link.href = uri;
    link.download = `${name}.${mimeType.split('/')[1]}`;
    link.click();
    return 'saved';
  },
};
