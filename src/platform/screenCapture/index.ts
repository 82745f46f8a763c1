import * as Device from 'expo-screen-capture';

export interface ScreenCapture {
  /** Keeps the screen out of pictures and recordings until each key has been released. */
  block(key: string): Promise<void>;
  allow(key: string): Promise<void>;
}

export const screenCapture: ScreenCapture = {
  block: (key) => Device.preventScreenCaptureAsync(key),
  allow: (key) => Device.allowScreenCaptureAsync(key),
};
