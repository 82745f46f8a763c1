/*
 * Defines what the shop can sell and builds a separate stock for each world. Short lines are
 * widened into full items by itemsOf, giving module-wide templates; shelvesIn then copies these,
 * so that counting a sale in one world leaves the templates and other worlds alone. Packs are put
 * together last, from the copied items.
 */
import { DAY } from '../base/clock.ts';
import { perWorld } from '../base/feature.ts';
import { pictureUrl } from '../pictures/pictureUrl.ts';

export type ShopItem = {
  id: string;
  name: string;
  description?: string;
  type: string;
  rarity: string;
  price: number | null;
  currency: 'ZUV' | 'XP_UNLOCK';
  requiredLevel: number | null;
  previewData: { id?: string; icon?: string; color?: string };
  imageUrl?: string | null;
  isActive: boolean;
  isArchived: boolean;
  sortOrder: number;
  availableUntil: string | null;
  startsAt: string | null;
  maxStock: number | null;
  soldCount: number;
};

export type Pack = { id: string; name: string; items: ShopItem[]; price: number; availableUntil: string | null };

const PRICES = { COMMON: 100_000, RARE: 250_000, EPIC: 600_000, LEGENDARY: 1_500_000 };

/**
 * What differs from item to item; itemsOf supplies the rest, and the last element can replace any
 * of it.
 */
type Line = [id: string, name: string, rarity: keyof typeof PRICES, more?: Partial<ShopItem>];

/**
 * The place in the list becomes sortOrder, and the price follows from the rarity. The extras are
 * spread last and win: 'couronne' costs 50,000,000 and not the 1,500,000 of LEGENDARY. A
 * previewData given there replaces the default whole, so its id is gone. Ids join type and short
 * id, as in 'klash_sticker-de'.
 */
export const itemsOf = (type: string, lines: Line[]) =>
  lines.map(
    ([id, name, rarity, more], sortOrder): ShopItem => ({
      id: `${type.toLowerCase()}-${id}`,
      name,
      type,
      rarity,
      price: PRICES[rarity],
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
      ...more,
    }),
  );

export const STICKERS = itemsOf('KLASH_STICKER', [
  ['flamme', 'Flamme', 'EPIC', { description: 'Pour les klashs qui chauffent.' }],
  [
    'couronne',
    'Couronne',
    'LEGENDARY',
    { description: 'On sait tout de suite à qui est ce klash.', price: 50_000_000 },
  ],
  ['cible', 'Cible', 'RARE', { description: 'Tu vises juste, et ça se voit.' }],
  ['eclair', 'Éclair', 'RARE', { description: 'Un klash qui ne reste pas longtemps au mur.' }],
  ['crane', 'Crâne', 'EPIC', { requiredLevel: 40 }],
  ['de', 'Dé', 'COMMON'],
  ['sceau', 'Sceau', 'RARE', { maxStock: 50, soldCount: 50 }],
  ['poing', 'Poing', 'COMMON'],
]);

export const TEXTURES = itemsOf('KLASH_TEXTURE', [
  ['grain', 'Grain', 'COMMON'],
  ['points', 'Points', 'COMMON'],
  ['hachures', 'Hachures', 'RARE'],
  ['marbre', 'Marbre', 'EPIC'],
  ['fumee', 'Fumée', 'RARE'],
]);

/**
 * For items earned by level instead of bought. The spread overrides the price that the rarity
 * gave; 'as const' keeps the currency a literal, which ShopItem requires.
 */
const atLevel = (requiredLevel: number) => ({ currency: 'XP_UNLOCK', price: null, requiredLevel }) as const;

const FRAMES = itemsOf('AVATAR_FRAME', [
  ['lagon', 'Lagon', 'COMMON', { previewData: { color: '#0D9488' } }],
  ['azur', 'Azur', 'RARE', { previewData: { color: '#2563EB' } }],
  ['rubis', 'Rubis', 'EPIC', { previewData: { color: '#BE123C' } }],
  ['platine', 'Platine', 'LEGENDARY', { previewData: { color: '#9CA3AF' }, ...atLevel(30) }],
]);

const BADGES = itemsOf('BADGE', [
  ['etoile', 'Étoile montante', 'COMMON', { previewData: { icon: 'star', color: '#2563EB' } }],
  ['fidele', 'Fidèle au poste', 'RARE', { previewData: { icon: 'shield-checkmark', color: '#0D9488' } }],
  ['champion', 'Champion', 'EPIC', { previewData: { icon: 'trophy', color: '#B7791F' }, maxStock: 100, soldCount: 61 }],
  ['veteran', 'Vétéran', 'LEGENDARY', { previewData: { icon: 'medal', color: '#BE123C' }, ...atLevel(25) }],
]);

/** What is on sale in one world. Its stock is that world's own. */
export const shelvesIn = perWorld((world) => {
  // The spread makes a new item for this world, so its soldCount can rise without touching the
  // template.
  const drawn = (shape: string) => (item: ShopItem) => ({
    ...item,
    // The server's address isn't known until it listens.
    get imageUrl() {
      // Worked out at each read. The '#' is cut off: a ring of colour '#0D9488' asks for
      // 'emblems/ring-0D9488'.
      return pictureUrl(world, `emblems/${shape}-${item.previewData.color?.slice(1)}`);
    },
  });
  // Stickers and textures need a clone for the same reason as the emblems: a sale writes to
  // soldCount.
  const items = [
    ...structuredClone([...STICKERS, ...TEXTURES]),
    ...FRAMES.map(drawn('ring')),
    ...BADGES.map(drawn('star')),
  ];
  // Finds items by the end of their id, hyphen included, and keeps the order of the ends. They are
  // the shelf's own objects, not copies, so a sale in a pack also uses up the stock of the single
  // item. Without days the pack has no end.
  const pack = (id: string, name: string, price: number, ends: string[], days?: number): Pack => ({
    id: `pack-${id}`,
    name,
    price,
    items: ends.flatMap((end) => items.filter((item) => item.id.endsWith(`-${end}`))),
    availableUntil: days ? new Date(world.clock.now() + days * DAY).toISOString() : null,
  });
  // 'depart' holds three COMMON items worth 300,000 apart and asks 220,000; 'orage' holds three
  // RARE ones worth 750,000 and asks 560,000.
  const packs = [
    pack('depart', 'Bon départ', 220_000, ['points', 'de', 'lagon']),
    pack('orage', 'Orage', 560_000, ['fumee', 'eclair', 'azur'], 5),
  ];
  return { items, packs };
});
