import type { Clipboard } from './index';

export type { Clipboard } from './index';

/** What was copied last. */
export const copied = { text: '' };

export const clipboard: Clipboard = {
  read: async () => copied.text,
  write: async (text) => {
    copied.text = text;
  },
  hasText: async () => copied.text !== '',
};
