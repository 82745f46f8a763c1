export interface Clipboard {
  /** Fails where the member refuses it, as browsers may. */
  read(): Promise<string>;
  write(text: string): Promise<void>;
  hasText(): Promise<boolean>;
  /** Empties it, unless a phone finds that something else has been copied since. */
  forget(text: string): Promise<void>;
}
