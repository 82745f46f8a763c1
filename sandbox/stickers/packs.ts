import { MINUTE } from '../base/clock.ts';
import { perWorld } from '../base/feature.ts';
import { Refusal } from '../base/refusal.ts';
import type { World } from '../base/world.ts';
import { type MadeSticker, madeStickers } from './madeStickers.ts';
import { seedPacks } from './seedPacks.ts';

export type Pack = {
  id: string;
  name: string;
  description: string;
  creatorId: string;
  coverUrl: string | null;
  status: 'DRAFT' | 'PENDING_REVIEW' | 'PUBLISHED' | 'REJECTED';
  isOfficial: boolean;
  rejectionReason: string | null;
  createdAt: number;
  submittedAt: number;
  stickers: MadeSticker[];
  /** What people outside the sandbox have done with it. */
  crowd: { downloadCount: number; ratingCount: number; stars: number };
  /** Who has it now, and who has ever had it. */
  holders: Set<string>;
  downloaders: Set<string>;
  ratings: Map<string, number>;
};

/** Seeded when first asked for: by then the world knows the address of its files. */
export const packsOf = perWorld((world) => {
  const seeded = seedPacks(world);
  return {
    all: new Map(seeded.map((pack) => [pack.id, pack])),
    count: seeded.length,
    seededStickers: seeded.flatMap(({ stickers }) => stickers),
  };
});

export const packsWhere = (world: World, fits: (pack: Pack) => boolean) =>
  [...packsOf(world).all.values()].filter(fits);

export const ownStickers = (world: World, memberId: string) =>
  [...madeStickers(world), ...packsOf(world).seededStickers].filter(({ creatorId }) => creatorId === memberId);

export const downloadedStickers = (world: World, memberId: string) =>
  packsWhere(world, ({ holders }) => holders.has(memberId)).flatMap(({ stickers }) => stickers);

export function takeOut(pack: Pack, sticker: MadeSticker) {
  pack.stickers = pack.stickers.filter((one) => one !== sticker);
  sticker.packId = null;
}

const REFUSALS = {
  pack_not_found: [404, 'Ce pack est introuvable.'],
  pack_limit_reached: [400, 'Tu as déjà 10 packs.'],
  pack_name_invalid: [400, 'Le nom va de 1 à 50 caractères.'],
  pack_not_editable: [409, 'Ce pack ne se modifie plus.'],
  pack_sticker_limit_reached: [400, 'Ce pack est plein.'],
  sticker_in_other_pack: [409, 'Ce sticker est dans un autre pack.'],
  sticker_not_found: [404, 'Ce sticker est introuvable.'],
  sticker_not_in_pack: [400, "Ce sticker n'est pas dans ce pack."],
  pack_cover_required: [400, 'Il manque la couverture.'],
  pack_empty: [400, 'Ce pack est vide.'],
  pack_not_pending_review: [409, "Ce pack n'est pas en validation."],
  pack_not_published: [409, "Ce pack n'est pas publié."],
  pack_rating_own_pack: [403, 'Ce pack est le tien.'],
  pack_not_downloaded: [403, "Télécharge d'abord ce pack."],
  file_required: [400, 'Il manque le fichier.'],
} as const;

export function packRefusal(error: keyof typeof REFUSALS) {
  const [status, message] = REFUSALS[error];
  return new Refusal(status, message, { error });
}

export function ratingOf({ crowd, ratings }: Pack, viewerId: string) {
  const ratingCount = crowd.ratingCount + ratings.size;
  const stars = [...ratings.values()].reduce((sum, rating) => sum + rating, crowd.stars);
  return { ratingAvg: ratingCount && stars / ratingCount, ratingCount, myRating: ratings.get(viewerId) ?? null };
}

export function packRecord(world: World, pack: Pack, viewerId: string) {
  const { id, name, description, creatorId, coverUrl, status, isOfficial, rejectionReason } = pack;
  const author = world.members.find((member) => member.id === creatorId);
  return {
    id,
    name,
    description,
    creatorId,
    coverUrl,
    status,
    isOfficial,
    rejectionReason,
    ...ratingOf(pack, viewerId),
    creator: author ? { username: author.username } : null,
    isPublished: status === 'PUBLISHED',
    isActive: true,
    isDownloaded: pack.holders.has(viewerId),
    stickerCount: pack.stickers.length,
    downloadCount: pack.crowd.downloadCount + pack.downloaders.size,
    createdAt: new Date(pack.createdAt).toISOString(),
  };
}

/** The team's answer to the packs that were submitted by then. A reason turns them down. */
export function reviewPacks(world: World, rejectionReason: string | null, submittedBy = world.clock.now()) {
  for (const pack of packsWhere(world, (one) => one.status === 'PENDING_REVIEW' && one.submittedAt <= submittedBy)) {
    pack.status = rejectionReason ? 'REJECTED' : 'PUBLISHED';
    pack.rejectionReason = rejectionReason;
  }
}

/** Left alone, the team accepts a pack after a minute. */
export const reviewLife = (world: World) => () => reviewPacks(world, null, world.clock.now() - MINUTE);
