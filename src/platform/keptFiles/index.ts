import { Directory, File, Paths } from 'expo-file-system';
import type { KeptFiles } from './types';

export const keptFiles: KeptFiles = {
  keep: async (uri, folder, name) => {
    const directory = new Directory(Paths.document, folder);
    if (uri.startsWith(directory.uri)) return uri;
    directory.create({ intermediates: true, idempotent: true });
    const copy = new File(directory, name);
    await new File(uri).copy(copy);
    return copy.uri;
  },
  open: async (stored) => (new File(stored).exists ? stored : null),
  removeFolder: async (folder) => {
    const directory = new Directory(Paths.document, folder);
    if (directory.exists) directory.delete();
  },
};
