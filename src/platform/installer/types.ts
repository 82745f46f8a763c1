/** A file in the app's cache, whether it is there yet or not. */
export interface CachedFile {
  /** With "file://" in front. */
  uri: string;
  exists(): boolean;
  /** Does nothing where there is no file. */
  remove(): void;
  /** A plain GET, from the start. Answers the HTTP status; `expected` is 0 or less while the size is unknown. */
  download(address: string, onProgress: (written: number, expected: number) => void): Promise<number | null>;
  /** An address under which another app may read it. */
  contentAddress(): string;
}

export interface Activity {
  action: string;
  data: string;
  type: string;
  flags: number;
}

/** What it takes to fetch an Android package and to hand it to the system. */
export interface Installer {
  /** Null without a cache directory. */
  cachedFile(name: string): CachedFile | null;
  canLaunch(): boolean;
  /** Resolves when the activity has ended. */
  launch(activity: Activity): Promise<void>;
}
