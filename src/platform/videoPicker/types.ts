/** A video of the member's own. A figure that the device doesn't tell is 0, anything else null. */
export interface PickedVideo {
  uri: string;
  durationMs: number;
  width: number;
  height: number;
  fileName: string | null;
  mimeType: string | null;
  bytes: number | null;
}

export interface VideoPicker {
  /** Whether this build can open the videos at all. */
  isAvailable: boolean;
  /** Null when the member closes the videos again. Not every picker holds to `maxSeconds`. */
  pick(options: { maxSeconds: number; quality: number }): Promise<PickedVideo | null>;
}
