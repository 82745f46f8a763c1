/** Faces that are loaded when a screen first needs them. */
export interface FontLoader {
  isLoaded(family: string): boolean;
  /** `file` is what `require` answers for the font file. */
  load(family: string, file: number): Promise<void>;
}
