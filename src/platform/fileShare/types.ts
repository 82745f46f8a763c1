export interface SharedFile {
  /** Without its extension, for a browser: a phone reads it from the address. */
  name?: string;
  mimeType: string;
  /** The same type as Apple's systems name it. */
  UTI: string;
  dialogTitle: string;
}

export interface FileShare {
  isAvailable(): Promise<boolean>;
  /** Ends when the sheet has closed. It doesn't tell whether the member shared the file or backed out. */
  open(uri: string, file: SharedFile): Promise<void>;
}
