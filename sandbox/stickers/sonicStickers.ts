import type { World } from '../base/world.ts';
import { CARTOONS, GROUNDS } from './cartoons.ts';
import { animationUrl, secondsOf, soundUrl, stillUrl } from './clips.ts';
import { madeStickers } from './madeStickers.ts';
import { packsOf } from './packs.ts';

/** Every sonic sticker, as it is served. */
export const sonicStickers = (world: World) =>
  CARTOONS.map((cartoon, place) => {
    const id = `sonic-${cartoon.key}`;
    const look = { cartoon, ground: GROUNDS[place % GROUNDS.length] ?? '', width: 100 };
    return {
      id,
      name: cartoon.name,
      visualUrl: animationUrl(world, id, look),
      thumbnailUrl: stillUrl(world, id, look),
      audioUrl: soundUrl(world, id, cartoon),
      audioDuration: secondsOf(cartoon),
      packId: null,
      isHidden: false,
    };
  });

export function sonicStickerRecord(world: World, id: string | null | undefined) {
  const ofPacks = id?.startsWith('pack-') ? packsOf(world).seededStickers : [];
  return [...madeStickers(world), ...sonicStickers(world), ...ofPacks].find((sticker) => sticker.id === id);
}
