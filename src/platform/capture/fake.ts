import type { CaptureOptions, ViewCapture } from './types';

export type { CaptureOptions, ViewCapture } from './types';

/** How each view was captured, in order. */
export const captures: CaptureOptions[] = [];
export const capturing = { failure: null as Error | null };

export const viewCapture: ViewCapture = {
  toFile: async (_view, options) => {
    if (capturing.failure) throw capturing.failure;
    return `file:///cache/capture-${captures.push(options)}.${options.format}`;
  },
};
