export interface CaptureOptions {
  format: 'png' | 'jpg';
  /** From 0 to 1. */
  quality: number;
}

export interface ViewCapture {
  /** Draws a mounted view at its own size, and answers the address of a temporary picture file. */
  toFile(view: object, options: CaptureOptions): Promise<string>;
}
