import { perWorld } from '../base/feature.ts';
import { keepMedium, mediumUrl } from '../base/media.ts';
import type { World } from '../base/world.ts';

/** `type` is a media type such as "image/webp". */
export type StickerFile = { type: string; body: Uint8Array };

type Making = {
  name: string;
  tags: string[];
  visual: StickerFile;
  /** The visual's first frame, when it moves. */
  still?: StickerFile;
  audio: StickerFile;
  seconds: number;
};

const madeIn = perWorld(() => ({ count: 0, stickers: [] as MadeSticker[] }));

function recordOf(world: World, id: string, creatorId: string, { name, tags, visual, still, audio, seconds }: Making) {
  const served = (part: string, file: StickerFile) => {
    const fileName = `${id}-${part}.${/\/(\w+)/.exec(file.type)?.[1]}`;
    keepMedium(world, fileName, file);
    return mediumUrl(world, fileName);
  };
  const visualUrl = served('visual', visual);
  return {
    id,
    creatorId,
    name,
    tags,
    visualUrl,
    thumbnailUrl: still ? served('still', still) : visualUrl,
    audioUrl: served('audio', audio),
    audioDuration: seconds,
    packId: null as string | null,
    isHidden: false,
  };
}

export type MadeSticker = ReturnType<typeof recordOf>;

/** The stickers that members have made, newest first. */
export const madeStickers = (world: World) => madeIn(world).stickers;

export function keepSticker(world: World, creatorId: string, making: Making) {
  const made = madeIn(world);
  made.count += 1;
  const sticker = recordOf(world, `made-${made.count}`, creatorId, making);
  made.stickers.unshift(sticker);
  return sticker;
}
