import { requireOptionalNativeModule } from 'expo';
// Evaluated at its first use, like every import: a build without the module gets that far only if it is asked to.
import * as Device from 'expo-image-picker';
import type { FormFile, ImagePicker } from './types';

export type { FormFile, ImagePicker, PickedImage } from './types';

const QUALITY = 0.8;

export const imagePicker: ImagePicker = {
  isAvailable: requireOptionalNativeModule('ExponentImagePicker') !== null,
  pick: async ({ square = false } = {}) => {
    const answer = await Device.launchImageLibraryAsync({
      mediaTypes: ['images'],
      quality: QUALITY,
      ...(square && { allowsEditing: true, aspect: [1, 1] }),
    });
    const picked = answer.canceled ? undefined : answer.assets[0];
    return picked ? { uri: picked.uri, width: picked.width, height: picked.height, bytes: picked.fileSize } : null;
  },
  // The phone reads the file itself while it sends the form.
  formFile: async (file) => file as unknown as FormFile,
};
