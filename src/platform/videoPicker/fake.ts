import type { PickedVideo, VideoPicker } from './types';

export type { PickedVideo } from './types';

export const A_VIDEO: PickedVideo = {
  uri: 'file:///videos/but.mp4',
  durationMs: 10_000,
  width: 1920,
  height: 1080,
  fileName: 'but.mp4',
  mimeType: 'video/mp4',
  bytes: 2_000_000,
};

/** What the member picks next; null when they close the videos. */
export const videos = { next: A_VIDEO as PickedVideo | null };

export const videoPicker: VideoPicker = { isAvailable: true, pick: async () => videos.next };
