import * as Device from 'expo-screen-capture';
import type { ScreenCapture } from './types';

export const screenCapture: ScreenCapture = {
  block: (key) => Device.preventScreenCaptureAsync(key),
  allow: (key) => Device.allowScreenCaptureAsync(key),
};
