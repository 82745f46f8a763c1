/** Seconds: the longest sound of a sticker. */
export const MAX_SEGMENT_DURATION = 6;
/** When the server converts. */
export const MAX_VIDEO_BYTES = 5 * 1024 * 1024;
/** When the phone converts, and sends nothing but the finished sticker. */
export const MAX_VIDEO_BYTES_TELEPHONE = 500 * 1024 * 1024;
/** Seconds: the longest video that the picker offers. */
export const MAX_VIDEO_DURATION = 60;

export const STEPS = [1, 2, 3, 4] as const;
export type Step = (typeof STEPS)[number];

export const STEP_KEYS = [
  'sonic.video.stepVideo',
  'sonic.video.stepExtract',
  'sonic.video.stepName',
  'sonic.video.stepConversion',
] as const;
