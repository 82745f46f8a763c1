import type { FileShare, SharedFile } from './types';

export type { FileShare, SharedFile } from './types';

/** What was shared, in order. */
export const sharedFiles: (SharedFile & { uri: string })[] = [];
export const fileSheet = { isAvailable: true, failure: null as Error | null };

export const fileShare: FileShare = {
  isAvailable: async () => fileSheet.isAvailable,
  open: async (uri, file) => {
    if (fileSheet.failure) throw fileSheet.failure;
    sharedFiles.push({ ...file, uri });
  },
};
