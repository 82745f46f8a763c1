import { chosenFile } from '#/platform/imagePicker/browser/chosenFile';
import { openVideo } from '#/platform/videoFrames/browser/videoElement';
import type { VideoPicker } from './types';

export type { PickedVideo } from './types';

export const videoPicker: VideoPicker = {
  isAvailable: true,
  pick: async () => {
    const file = await chosenFile('video/*');
    if (!file) return null;
    const uri = URL.createObjectURL(file);
    const video = await openVideo(uri).catch(() => null);
    return {
      uri,
      durationMs: video && Number.isFinite(video.duration) ? video.duration * 1000 : 0,
      width: video?.videoWidth ?? 0,
      height: video?.videoHeight ?? 0,
      fileName: file.name || null,
      mimeType: file.type || null,
      bytes: file.size,
    };
  },
};
