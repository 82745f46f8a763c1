import type { Ref } from 'react';

/** Pages that the app writes itself, to show a file of the device. */
export interface LocalPages {
  /** Whether a page can show the file at this address. */
  canShow(uri: string): boolean;
  /** What a page's script calls `postMessage(text)` on to reach the app. */
  bridge: string;
  /** Answers the address to show. */
  write(path: string, html: string): Promise<string>;
  /** Never fails. */
  remove(address: string): void;
}

export interface LocalPageHandle {
  run(script: string): void;
}

/** Fills its parent, on no ground of its own, and goes to no other page. */
export interface LocalPageProps {
  ref: Ref<LocalPageHandle>;
  address: string;
  /** The only folder that the page needs to read. */
  folder: string;
  onMessage: (text: string) => void;
  onFailure: () => void;
}
