import type { Member } from '../base/types.ts';

const item = (type: string, id: string, name: string, sortOrder: number) => ({
  id: `${type.toLowerCase()}-${id}`,
  name,
  type,
  rarity: 'COMMON',
  price: 200_000,
  currency: 'ZUV',
  requiredLevel: null,
  previewData: { id },
  isActive: true,
  isArchived: false,
  sortOrder,
  availableUntil: null,
  startsAt: null,
  maxStock: null,
  soldCount: 0,
});

const itemsOf = (type: string, names: Record<string, string>) =>
  Object.entries(names).map(([id, name], index) => item(type, id, name, index));

const STICKERS = itemsOf('KLASH_STICKER', {
  flamme: 'Flamme',
  couronne: 'Couronne',
  cible: 'Cible',
  eclair: 'Éclair',
  crane: 'Crâne',
  de: 'Dé',
  sceau: 'Sceau',
  poing: 'Poing',
});

const TEXTURES = itemsOf('KLASH_TEXTURE', {
  grain: 'Grain',
  points: 'Points',
  hachures: 'Hachures',
  marbre: 'Marbre',
  fumee: 'Fumée',
});

/** About half of the members wear a sticker and half a texture; their id says which. */
export function equipmentOf({ id }: Member) {
  const worn = (items: typeof STICKERS, from: number) =>
    items[Number.parseInt(id.slice(from, from + 4), 16) % (2 * items.length)] ?? null;
  return { klashSticker: worn(STICKERS, 0), klashTexture: worn(TEXTURES, 4), badge: null, title: null };
}

export function inventoryOf(member: Member) {
  const { klashSticker, klashTexture } = equipmentOf(member);
  return [klashSticker, klashTexture]
    .filter((shopItem) => shopItem !== null)
    .map((shopItem) => ({ id: `${member.id}-${shopItem.id}`, shopItemId: shopItem.id, shopItem, isEquipped: true }));
}
