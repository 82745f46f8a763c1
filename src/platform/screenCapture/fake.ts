import type { ScreenCapture } from './types';

/** The keys that hold captures back now. */
export const blocking = new Set<string>();

export const screenCapture: ScreenCapture = {
  block: async (key) => void blocking.add(key),
  allow: async (key) => void blocking.delete(key),
};
