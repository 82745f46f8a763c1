import type { VideoFrames } from './types';

export const videoFrames: VideoFrames = { frameAt: async (uri, timeMs) => `${uri}-${timeMs}.jpg` };
