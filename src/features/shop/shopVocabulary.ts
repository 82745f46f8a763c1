import type { ShopItemType } from './shopRecords';

/** Lowest first. */
export const ORDRE_RARETE = ['COMMON', 'RARE', 'EPIC', 'LEGENDARY'] as const;
export type Rarete = (typeof ORDRE_RARETE)[number];

/** The types that take a slot. The others are owned, never worn. */
export const TYPES_EQUIPABLES: ReadonlySet<ShopItemType> = new Set([
  'BADGE',
  'AVATAR_FRAME',
  'KLASH_STICKER',
  'KLASH_TEXTURE',
]);

const color = '#9CA3AB';
const glow = 'transparent';

export const RARITY_CONFIG: Record<Rarete, { label: string; color: string; glow: string }> = {
  COMMON: { label: 'Commun', color, glow },
  RARE: { label: 'Rare', color, glow },
  EPIC: { label: 'Épique', color, glow },
  LEGENDARY: { label: 'Légendaire', color, glow },
};

export const ITEM_TYPE_CONFIG: Record<ShopItemType, { icon: string; label: string; color: string }> = {
  GIF_PACK: { icon: 'images-outline', label: 'GIFs', color },
  BADGE: { icon: 'shield-checkmark-outline', label: 'Badges', color },
  AVATAR_FRAME: { icon: 'ellipse-outline', label: 'Cadres', color },
  EMOTE: { icon: 'happy-outline', label: 'Emotes', color },
  KLASH_STICKER: { icon: 'sparkles-outline', label: 'Autocollants', color },
  KLASH_TEXTURE: { icon: 'grid-outline', label: 'Textures', color },
};

/** The filters "TOUT" and "PACKS" stand for no type. */
export const TYPE_PAR_FILTRE: Partial<Record<string, ShopItemType>> = {
  AUTOCOLLANTS: 'KLASH_STICKER',
  TEXTURES: 'KLASH_TEXTURE',
  CADRES: 'AVATAR_FRAME',
  BADGES: 'BADGE',
};

export const typeDuFiltre = (filtre: string) => TYPE_PAR_FILTRE[filtre] ?? null;

export const estRarete = (value: unknown): value is Rarete => ORDRE_RARETE.includes(value as Rarete);
export const rareteDe = (value: unknown): Rarete => (estRarete(value) ? value : 'COMMON');
