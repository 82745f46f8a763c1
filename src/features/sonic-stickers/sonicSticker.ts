import { fieldsOf, listOf, type Row, withTexts } from '#/core/api/servedRows';

/** A short animated clip with its sound. */
export interface SonicSticker {
  id: string;
  name: string;
  /** Animated when it was cut from a video. */
  visualUrl: string;
  thumbnailUrl: string;
  audioUrl: string;
  /** Seconds. Some answers carry it as text: read it through `Number`. */
  audioDuration: number | string;
  waveform?: unknown;
  sstkFileUrl?: string;
  packId?: string | null;
  isHidden?: boolean;
}

export const SonicStickerPackStatus = {
  DRAFT: 'DRAFT',
  PENDING_REVIEW: 'PENDING_REVIEW',
  PUBLISHED: 'PUBLISHED',
  REJECTED: 'REJECTED',
} as const;
export type SonicStickerPackStatus = keyof typeof SonicStickerPackStatus;

/** May come as text; absent counts as 0. */
type Figure = number | string;

export interface PackRating {
  ratingAvg?: Figure;
  ratingCount?: Figure;
  /** Whole stars, from 1 to 5. */
  myRating: number | null;
}

export interface SonicStickerPack extends PackRating {
  id: string;
  name: string;
  description?: string;
  coverUrl?: string | null;
  status: SonicStickerPackStatus;
  isPublished: boolean;
  isActive: boolean;
  isOfficial: boolean;
  creator: { username: string } | null;
  creatorId: string;
  /** Only in the answer about this one pack. */
  stickers?: SonicSticker[];
  stickerCount?: Figure;
  downloadCount?: Figure;
  isDownloaded: boolean;
  rejectionReason?: string | null;
  createdAt: string;
}

export interface SonicStickerPackPage {
  data: SonicStickerPack[];
  meta: { offset: number; limit: number; hasMore: boolean };
}

/** A broken name or address counts as absent: drawn as it came, it would take the page down. */
export function readSticker(served: object): SonicSticker {
  const sticker = withTexts(served as Row, ['name', 'thumbnailUrl', 'visualUrl', 'audioUrl']);
  return (sticker.name == null ? { ...sticker, name: '' } : sticker) as unknown as SonicSticker;
}

/** The stickers of a served list; what isn't one is left out. */
export const stickersIn = (list: unknown): SonicSticker[] =>
  listOf(list)
    .filter((sticker): sticker is Row => typeof fieldsOf(sticker).id === 'string')
    .map(readSticker);
