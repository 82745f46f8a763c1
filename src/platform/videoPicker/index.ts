import { requireOptionalNativeModule } from 'expo';
import * as Device from 'expo-image-picker';
import type { VideoPicker } from './types';

export type { PickedVideo } from './types';

export const videoPicker: VideoPicker = {
  isAvailable: requireOptionalNativeModule('ExponentImagePicker') !== null,
  pick: async ({ maxSeconds, quality }) => {
    const answer = await Device.launchImageLibraryAsync({
      mediaTypes: ['videos'],
      videoMaxDuration: maxSeconds,
      quality,
    });
    const picked = answer.canceled ? undefined : answer.assets[0];
    if (!picked) return null;
    return {
      uri: picked.uri,
      durationMs: picked.duration ?? 0,
      width: picked.width || 0,
      height: picked.height || 0,
      fileName: picked.fileName ?? null,
      mimeType: picked.mimeType ?? null,
      bytes: picked.fileSize ?? null,
    };
  },
};
