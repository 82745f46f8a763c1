import { files } from '#/platform/files';
import type { FileShare } from './types';

export type { FileShare, SharedFile } from './types';

const NAME = 'zebrolan';

/** A browser that can't hand a file to another app downloads it. */
export const fileShare: FileShare = {
  isAvailable: async () => true,
  open: async (uri, { name = NAME, mimeType, dialogTitle }) => {
    const content = await (await fetch(uri)).blob();
    const file = new File([content], `${name}.${mimeType.split('/')[1]}`, { type: mimeType });
    if (navigator.canShare?.({ files: [file] })) {
      try {
        return await navigator.share({ files: [file], title: dialogTitle });
      } catch (failure) {
        if ((failure as DOMException).name === 'AbortError') return;
      }
    }
    await files.saveToFolder(uri, { name, mimeType });
  },
};
