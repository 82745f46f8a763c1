/*
 * Keeps what each member owns and wears. An inventory is made at its first use and stored, and
 * every later change is made in that same list: grant adds to it, wear flips its flags and
 * equipmentOf reads them. An item appears at most once per member, because both ways in, the first
 * items and grant, see to that.
 */
import { DAY } from '../base/clock.ts';
import { perWorld } from '../base/feature.ts';
import { notFound, Refusal } from '../base/refusal.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { type ShopItem, STICKERS, TEXTURES } from './catalogue.ts';

type Entry = { id: string; shopItemId: string; shopItem: ShopItem; isEquipped: boolean };

const WEARABLE = ['BADGE', 'AVATAR_FRAME', 'KLASH_STICKER', 'KLASH_TEXTURE'];

const inventoriesIn = perWorld(() => new Map<string, Entry[]>());

/** A newcomer owns nothing. Of the others, about half wear a sticker and half a texture; their id says which. */
function firstItemsOf(world: World, { id, joinedAt }: Member): Entry[] {
  // Decided once, at the first look at the inventory: an empty list is stored like any other, so a
  // newcomer gets no first items by growing older.
  if (world.clock.now() - joinedAt < 30 * DAY) return [];
  // Four hex digits of the id, modulo twice the number of items; the upper half points past the
  // end and gives nothing. With 8 stickers, '0013' is 19, and 19 % 16 = 3 picks 'eclair', while
  // '000c' is 12 and picks none.
  const worn = (items: ShopItem[], from: number) =>
    items[Number.parseInt(id.slice(from, from + 4), 16) % (2 * items.length)];
  return [worn(STICKERS, 0), worn(TEXTURES, 4)]
    .filter((shopItem) => shopItem !== undefined)
    .map((shopItem) => ({ id: `${id}-${shopItem.id}`, shopItemId: shopItem.id, shopItem, isEquipped: true }));
}

/** The list itself: what is pushed onto it is owned. */
export function inventoryOf(world: World, member: Member) {
  const inventories = inventoriesIn(world);
  const entries = inventories.get(member.id) ?? firstItemsOf(world, member);
  inventories.set(member.id, entries);
  return entries;
}

/**
 * Compares ids and not objects, since first items point to the templates and the shelves hold
 * copies.
 */
export const owns = (world: World, member: Member, item: ShopItem) =>
  inventoryOf(world, member).some(({ shopItemId }) => shopItemId === item.id);

export function grant(world: World, member: Member, shopItem: ShopItem) {
  // Makes a repeated grant harmless, which reading the collection counts on.
  if (owns(world, member, shopItem)) return;
  inventoryOf(world, member).push({
    id: `${member.id}-${shopItem.id}`,
    shopItemId: shopItem.id,
    shopItem,
    isEquipped: false,
  });
}

export function equipmentOf(world: World, member: Member) {
  const worn = (type: string) =>
    inventoryOf(world, member).find(({ isEquipped, shopItem }) => isEquipped && shopItem.type === type)?.shopItem ??
    null;
  const badge = worn('BADGE');
  return {
    klashSticker: worn('KLASH_STICKER'),
    klashTexture: worn('KLASH_TEXTURE'),
    badge: badge && { ...badge.previewData, rarity: badge.rarity, label: badge.name, name: badge.name },
    title: null,
  };
}

/** A slot holds one item: putting one on takes the other off. */
export function wear(world: World, member: Member, shopItemId: string, isEquipped: boolean) {
  const entries = inventoryOf(world, member);
  const entry = entries.find((owned) => owned.shopItemId === shopItemId);
  // The refusals come before any flag changes, so a failed request leaves the outfit as it was.
  if (!entry) throw notFound("Cet objet n'est pas dans ta collection.");
  const { type } = entry.shopItem;
  if (!WEARABLE.includes(type)) throw new Refusal(400, 'Cet objet ne se porte pas.');
  // The chosen entry is switched off here too if it was on, so the line after the loop must stay
  // behind it. Taking an item off skips the loop and changes that entry alone.
  for (const other of entries) {
    if (isEquipped && other.shopItem.type === type) other.isEquipped = false;
  }
  entry.isEquipped = isEquipped;
}
