import type { ViewCapture } from './types';

export type { CaptureOptions, ViewCapture } from './types';

const PIXELS_PER_POINT = 3;

export const viewCapture: ViewCapture = {
  toFile: async (view, { format, quality }) => {
    const { domToBlob } = await import('modern-screenshot');
    const node = view as HTMLElement;
    const picture = await domToBlob(node, {
      type: format === 'png' ? 'image/png' : 'image/jpeg',
      quality,
      scale: PIXELS_PER_POINT,
      // Without its own size, a view inside a scaled one comes out shrunk.
      width: node.offsetWidth,
      height: node.offsetHeight,
    });
    return URL.createObjectURL(picture);
  },
};
