import { AxiosError, type AxiosResponse } from 'axios';
import { HEURE } from '#/core/format/dates';
import type { InventoryItem, ShopItem, ShopPack } from './shopRecords';
import {
  avanceeCollection,
  compteDuFiltre,
  deriveShopItemContext,
  economieDuPack,
  equipesParType,
  issueEchecAchat,
  joursRestants,
  objetALaUne,
  objetsDuType,
  rareteDuPack,
} from './shopRules';

const now = Date.now();
const inHours = (hours: number) => new Date(now + hours * HEURE).toISOString();
const item = (fields: Partial<ShopItem> = {}) =>
  ({
    id: 'a',
    type: 'BADGE',
    price: 500,
    currency: 'ZUV',
    isActive: true,
    isArchived: false,
    sortOrder: 0,
    soldCount: 0,
    ...fields,
  }) as ShopItem;

test.each<[Partial<ShopItem>, string | null]>([
  [{}, null],
  [{ id: 'owned', isArchived: true, maxStock: 0 }, 'ALREADY_OWNED'],
  [{ isActive: false }, 'NOT_AVAILABLE'],
  [{ availableUntil: inHours(-1) }, 'NOT_AVAILABLE'],
  [{ startsAt: inHours(1) }, 'NOT_AVAILABLE'],
  [{ availableUntil: 'soon', startsAt: 'soon' }, null],
  [{ maxStock: 10, soldCount: 10, requiredLevel: 9 }, 'SOLD_OUT'],
  [{ maxStock: 10, soldCount: 10, stockRemaining: 3 }, null],
  [{ stockRemaining: 0 }, null],
  [{ currency: 'XP_UNLOCK', requiredLevel: 5 }, 'LEVEL_TOO_LOW'],
  [{ currency: 'XP_UNLOCK', requiredLevel: 4 }, 'NOT_AVAILABLE'],
  [{ price: 501 }, 'INSUFFICIENT_BALANCE'],
])('an item with %j is blocked by %s', (fields, reason) => {
  const buyer = { ownedIds: new Set(['owned']), equippedIds: new Set<string>(), balance: 500, level: 4 };
  expect(deriveShopItemContext(item(fields), buyer)).toMatchObject({
    purchaseBlockReason: reason,
    canPurchase: !reason,
  });
});

test('the featured item is on sale, and new to the member if one is', () => {
  const items = [item({ id: 'unreadable', startsAt: 'soon' }), item({ id: 'b' }), item({ id: 'c' })];
  const featured = (...owned: string[]) => objetALaUne(items, new Set(owned), now)?.id;
  expect([featured(), featured('b'), featured('b', 'c')]).toEqual(['b', 'c', 'b']);
  expect(objetALaUne(items.slice(0, 1), new Set(), now)).toBeNull();
});

test('archived items count nowhere', () => {
  const items = [item({ sortOrder: 2 }), item({ id: 'b', isArchived: true }), item({ id: 'c', sortOrder: 1 })];
  expect(objetsDuType(items, 'BADGE').map(({ id }) => id)).toEqual(['c', 'a']);
  expect(['BADGES', 'CADRES', 'TOUT', 'PACKS'].map((key) => compteDuFiltre(key, items))).toEqual([2, 0, null, null]);
  expect(avanceeCollection(items, new Set(['a', 'b']))).toEqual({ possedes: 1, total: 2, part: 0.5 });
});

test('a pack has the rarity of its best item, its saving and its days left', () => {
  const items = ['RARE', 'MYTHIC', 'EPIC'].map((rarity) => item({ rarity }));
  const pack = { items, price: 750, itemsTotalPrice: 1000 } as unknown as ShopPack;
  expect([rareteDuPack(pack), economieDuPack(pack), economieDuPack({ ...pack, price: 1000 })]).toEqual([
    'EPIC',
    25,
    null,
  ]);
  expect([inHours(36), inHours(24), inHours(-1), null].map((end) => joursRestants(end, now))).toEqual([
    2,
    1,
    null,
    null,
  ]);
});

test.each([
  [409, { code: 'pack_nothing_to_grant' }, 'dejaAToi'],
  [400, { message: 'Vous POSSÉDEZ DÉJÀ cet objet' }, 'dejaAToi'],
  [409, { code: 'pack_item_unavailable' }, 'objetDuPackIndisponible'],
  [409, {}, 'refus'],
  [429, {}, 'echec'],
  [503, {}, 'echec'],
  [undefined, {}, 'echec'],
])('a purchase answered %s %j is %s', (status, data, outcome) => {
  const answer = status ? ({ status, data } as AxiosResponse) : undefined;
  expect(issueEchecAchat(new AxiosError('Failed', undefined, undefined, null, answer))).toBe(outcome);
});

test('a slot holds the last item worn of its type', () => {
  const entries = [true, true, false].map((isEquipped, id) => ({ id: `${id}`, isEquipped, shopItem: item() }));
  expect(equipesParType(entries as InventoryItem[]).get('BADGE')?.id).toBe('1');
});
