import type { FormFile, ImagePicker, PickedImage } from './types';

export type { FormFile, ImagePicker, PickedImage } from './types';

export const photos = {
  /** What the member picks next; null when they close the photos, an error when those don't open. */
  next: { uri: 'file:///photos/moi.jpg', width: 800, height: 800 } as PickedImage | null | Error,
};

export const imagePicker: ImagePicker = {
  isAvailable: true,
  pick: async () => {
    if (photos.next instanceof Error) throw photos.next;
    return photos.next;
  },
  formFile: async ({ name, type }) => new File([''], name, { type }) as FormFile,
  forgetPicked: async () => {},
};
