import type { ScreenCapture } from './types';

// No page can keep a browser from being photographed.
export const screenCapture: ScreenCapture = { block: async () => {}, allow: async () => {} };
