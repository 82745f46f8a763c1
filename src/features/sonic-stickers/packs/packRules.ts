import { isRow, listWithin } from '#/core/api/servedRows';
import {
  type SonicSticker,
  type SonicStickerPack,
  SonicStickerPackStatus,
} from '#/features/sonic-stickers/sonicSticker';
import { failedWith } from '#/features/sonic-stickers/stickerCache';

export const LIMITE_NOM_PACK = 50;
export const LIMITE_DESCRIPTION_PACK = 200;
export const LIMITE_PACKS_ACTIFS = 10;
export const STICKERS_PER_PACK = 50;
export const COVER_MAX_BYTES = 2_097_152;

const { DRAFT, PUBLISHED, REJECTED } = SonicStickerPackStatus;

/** The packs of a list that comes alone or in a record; what isn't one is left out. */
export const packsIn = (body: unknown) =>
  (listWithin(body) ?? [])
    .filter(isRow)
    .filter(({ id, name }) => typeof id === 'string' && typeof name === 'string') as unknown as SonicStickerPack[];

export const recordKey = ({ id }: { id: string }) => id;

/** A served figure: it may come as text, and an absent one counts as 0. */
export const figureOf = (served: number | string | null | undefined) => Number(served) || 0;

export const isPackEditable = ({ status }: SonicStickerPack) => status === DRAFT || status === REJECTED;

export const estHorsMarche = ({ isPublished, isActive, status }: SonicStickerPack) =>
  isPublished === false || isActive === false || status !== PUBLISHED;

export const isAtPackLimit = (created: readonly SonicStickerPack[]) =>
  created.filter(({ isActive }) => isActive !== false).length >= LIMITE_PACKS_ACTIFS;

/** The server doesn't offer this list, or not to this member: asking again is of no use. */
export const isNotOffered = (failure: unknown) => failedWith(failure, [403, 404, 501]);

export function manqueAvantSoumission({ coverUrl, stickerCount }: SonicStickerPack) {
  if (!coverUrl) return 'sonic.packs.submitBlockedNoCover';
  return figureOf(stickerCount) === 0 ? 'sonic.packs.submitBlockedNoSticker' : undefined;
}

const createdTime = ({ createdAt }: SonicStickerPack) => Date.parse(createdAt) || 0;

/** Newest first. */
export const parCreation = (a: SonicStickerPack, b: SonicStickerPack) => createdTime(b) - createdTime(a);

/** A pack of the created list, as its own page would have served it. */
export function composerPackDeLAuteur(pack: SonicStickerPack, own: readonly SonicSticker[]): SonicStickerPack {
  const stickers = own.filter(({ packId, isHidden }) => packId === pack.id && !isHidden);
  return { ...pack, stickers, stickerCount: stickers.length, isDownloaded: false, myRating: null, creator: null };
}
