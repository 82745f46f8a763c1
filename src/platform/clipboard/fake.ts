import type { Clipboard } from './types';

export type { Clipboard } from './types';

/** What was copied last. */
export const copied = { text: '' };

export const clipboard: Clipboard = {
  read: async () => copied.text,
  write: async (text) => {
    copied.text = text;
  },
  hasText: async () => copied.text !== '',
  forget: async (text) => {
    if (copied.text === text) copied.text = '';
  },
};
