import type { SharedContent, ShareOutcome, ShareSheet } from './types';

export type { SharedContent, ShareOutcome, ShareSheet } from './types';

/** What was shared, in order. */
export const shared: SharedContent[] = [];
export const sheet = {
  /** How it ends next; an error when it doesn't open. */
  next: 'shared' as ShareOutcome | Error,
};

export const shareSheet: ShareSheet = {
  open: async (content) => {
    if (sheet.next instanceof Error) throw sheet.next;
    if (sheet.next === 'shared') shared.push(content);
    return sheet.next;
  },
};
