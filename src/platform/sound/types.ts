/** A short sound of the app's own, kept ready. */
export interface ShortSound {
  /** Plays from the start, also when it is still sounding. */
  play(): void;
  release(): void;
}

export interface SoundPlayer {
  /** `source` is what `require` of a packaged sound gives. */
  load(source: number | string, options?: { volume?: number }): ShortSound;
}
