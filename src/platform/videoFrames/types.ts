export interface VideoFrames {
  /** The address of a picture of a local video at this time. `quality` goes from 0 to 1. */
  frameAt(uri: string, timeMs: number, quality: number): Promise<string>;
}
