/** Secrets of the session. On a phone they are readable after its first unlock and never leave the device. */
export interface SecureStore {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  /** For what has to be known before the first picture, such as the app lock. */
  getItemSync(key: string): string | null;
}
