import { clipboard } from '#/platform/clipboard';
import type { ShareSheet } from './types';

export type { SharedContent, ShareOutcome, ShareSheet } from './types';

export const shareSheet: ShareSheet = {
  open: async ({ title, message, url }) => {
    if (navigator.share) {
      try {
        await navigator.share({ title, text: message });
        return 'shared';
      } catch (failure) {
        if ((failure as DOMException).name === 'AbortError') return 'dismissed';
      }
    }
    await clipboard.write(url ?? message);
    return 'copied';
  },
};
