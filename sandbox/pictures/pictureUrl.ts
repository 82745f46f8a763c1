import type { World } from '../base/world.ts';

/** The address of a picture, in the form that the image CDN understands. */
export const pictureUrl = (world: World, name: string | undefined) =>
  name === undefined ? null : `${world.origin}/zebrolan/image/upload/v1/${name}.png`;
