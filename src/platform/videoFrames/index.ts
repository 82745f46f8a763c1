import { getThumbnailAsync } from 'expo-video-thumbnails';
import type { VideoFrames } from './types';

export const videoFrames: VideoFrames = {
  frameAt: async (uri, time, quality) => (await getThumbnailAsync(uri, { time, quality })).uri,
};
