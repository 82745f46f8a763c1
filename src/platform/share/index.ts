import { Share } from 'react-native';
import type { ShareSheet } from './types';

export type { SharedContent, ShareOutcome, ShareSheet } from './types';

export const shareSheet: ShareSheet = {
  open: async ({ title, message, url }) => {
    const { action } = await Share.share({ title, message, url });
    return action === Share.sharedAction ? 'shared' : 'dismissed';
  },
};
