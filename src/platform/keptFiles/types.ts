/** Copies of the member's pictures and sounds that outlive the process, in folders of the app's own. */
export interface KeptFiles {
  /** Answers the address to store. A file that already lies in the folder isn't copied again. */
  keep(uri: string, folder: string, name: string): Promise<string>;
  /** An address by which the file can be shown, played and sent; null when the file is gone. */
  open(stored: string): Promise<string | null>;
  /** A folder that doesn't exist is no failure. */
  removeFolder(folder: string): Promise<void>;
}
