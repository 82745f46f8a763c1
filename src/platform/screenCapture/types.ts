export interface ScreenCapture {
  /** Keeps the screen out of pictures and recordings until each key has been released. */
  block(key: string): Promise<void>;
  allow(key: string): Promise<void>;
}
