import { File } from 'expo-file-system';
import type { LocalPages } from './types';

export { LocalPage } from './OverWebView';
export type { LocalPageHandle } from './types';

export const localPages: LocalPages = {
  canShow: (uri) => uri.startsWith('file://'),
  bridge: 'window.ReactNativeWebView',
  write: async (path, html) => {
    const file = new File(path);
    file.create({ overwrite: true });
    await file.write(html);
    return path;
  },
  remove: (address) => {
    try {
      new File(address).delete();
    } catch {
      // Gone already, or left for the system to clear with the rest of the cache.
    }
  },
};
