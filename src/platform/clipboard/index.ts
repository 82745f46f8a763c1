import * as Device from 'expo-clipboard';
import type { Clipboard } from './types';

export type { Clipboard } from './types';

export const clipboard: Clipboard = {
  read: () => Device.getStringAsync(),
  write: async (text) => {
    await Device.setStringAsync(text);
  },
  hasText: () => Device.hasStringAsync(),
};
