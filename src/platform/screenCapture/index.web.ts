import type { ScreenCapture } from './index';

// No page can keep a browser from being photographed.
export const screenCapture: ScreenCapture = { block: async () => {}, allow: async () => {} };
