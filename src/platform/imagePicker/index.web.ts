import type { ImagePicker, PickedImage } from './types';

export type { FormFile, ImagePicker, PickedImage } from './types';

const LONGEST_SIDE = 1600;
const QUALITY = 0.85;

const chosenFile = () =>
  new Promise<File | undefined>((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    input.addEventListener('change', () => resolve(input.files?.[0]));
    input.addEventListener('cancel', () => resolve(undefined));
    input.click();
  });

/** Cameras make pictures far larger than any screen shows. */
async function redraw(file: File, square: boolean): Promise<PickedImage> {
  const picture = await createImageBitmap(file);
  const side = Math.min(picture.width, picture.height);
  const [fromWidth, fromHeight] = square ? [side, side] : [picture.width, picture.height];
  const scale = Math.min(1, LONGEST_SIDE / Math.max(fromWidth, fromHeight));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(fromWidth * scale);
  canvas.height = Math.round(fromHeight * scale);
  const [x, y] = [(picture.width - fromWidth) / 2, (picture.height - fromHeight) / 2];
  canvas.getContext('2d')?.drawImage(picture, x, y, fromWidth, fromHeight, 0, 0, canvas.width, canvas.height);
  picture.close();
  const drawn = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', QUALITY));
  return { uri: URL.createObjectURL(drawn ?? file), width: canvas.width, height: canvas.height };
}

export const imagePicker: ImagePicker = {
  isAvailable: true,
  pick: async ({ square = false } = {}) => {
    const file = await chosenFile();
    return file ? redraw(file, square) : null;
  },
  formFile: async ({ uri, name, type }) => {
    const content = await (await fetch(uri)).blob();
    return new File([content], name, { type: content.type || type });
  },
};
