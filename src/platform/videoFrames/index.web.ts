import { openVideo, reported } from './browser/videoElement';
import type { VideoFrames } from './types';

const LONGEST_SIDE = 640;

function draw(video: HTMLVideoElement, quality: number) {
  const scale = Math.min(1, LONGEST_SIDE / Math.max(video.videoWidth, video.videoHeight));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(video.videoWidth * scale);
  canvas.height = Math.round(video.videoHeight * scale);
  canvas.getContext('2d')?.drawImage(video, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/jpeg', quality);
}

export const videoFrames: VideoFrames = {
  frameAt: async (uri, timeMs, quality) => {
    const video = await openVideo(uri);
    try {
      video.currentTime = timeMs / 1000;
      await reported(video, 'seeked');
      if (!video.videoWidth) throw new Error('The video has no picture.');
      return draw(video, quality);
    } finally {
      // A browser has few decoders, and takes one back only like this.
      video.removeAttribute('src');
      video.load();
    }
  },
};
