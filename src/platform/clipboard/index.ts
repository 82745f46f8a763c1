import * as Device from 'expo-clipboard';

export interface Clipboard {
  /** Fails where the member refuses it, as browsers may. */
  read(): Promise<string>;
  write(text: string): Promise<void>;
  hasText(): Promise<boolean>;
}

export const clipboard: Clipboard = {
  read: () => Device.getStringAsync(),
  write: async (text) => {
    await Device.setStringAsync(text);
  },
  hasText: () => Device.hasStringAsync(),
};
