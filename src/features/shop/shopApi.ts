import { apiClient } from '#/core/api/apiClient';
import { generateIdempotencyKey } from '#/core/api/idempotencyKey';
import { path } from '#/core/api/path';
import { fieldsOf, isRow, listOf, numberOf, withTexts } from '#/core/api/servedRows';
import { SILENTLY } from '#/core/api/silently';
import type {
  Equipment,
  InventoryItem,
  ShopItem,
  ShopItemPage,
  ShopItemType,
  ShopPack,
  ShopPurchaseResult,
  ShopQuote,
} from './shopRecords';
import { ITEM_TYPE_CONFIG } from './shopVocabulary';

export type ShopItemsParams = Record<string, string | number>;

const ITEM_TEXTS = ['type', 'rarity', 'currency', 'description', 'imageUrl', 'availableUntil', 'startsAt'];

/** Undefined for what is no item. */
function readItem(served: unknown) {
  const row = fieldsOf(served);
  if (typeof row.name !== 'string') return;
  return { ...withTexts(row, ITEM_TEXTS), price: numberOf(row.price) ?? null } as unknown as ShopItem;
}

/** Items of a type that this version doesn't know are left out. */
const itemsIn = (rows: unknown) =>
  listOf(rows)
    .map(readItem)
    .filter((item) => item !== undefined)
    .filter(({ type }) => Object.hasOwn(ITEM_TYPE_CONFIG, type));

export async function getShopItems(params: ShopItemsParams = {}): Promise<ShopItemPage> {
  const body = fieldsOf((await apiClient.get('/shop/items', { params })).data);
  if (!Array.isArray(body.data)) throw new Error('The answer holds no catalogue.');
  return { data: itemsIn(body.data), meta: { hasMore: fieldsOf(body.meta).hasMore === true } };
}

const isPack = (row: unknown) => typeof fieldsOf(row).name === 'string' && Number.isFinite(fieldsOf(row).price);

export async function getShopPacks(): Promise<ShopPack[]> {
  const packs = listOf((await apiClient.get('/shop/packs')).data).filter(isPack) as ShopPack[];
  return packs.map((pack) => ({ ...pack, items: itemsIn(pack.items) }));
}

export const getFeaturedItems = (): Promise<ShopItem[]> => apiClient.get('/shop/featured').then(({ data }) => data);

export async function getItemQuote(itemId: string): Promise<ShopQuote> {
  const { data } = await apiClient.get(path`/shop/items/${itemId}/quote`, SILENTLY);
  const { purchasable, price } = fieldsOf(data);
  if (purchasable !== false && !(purchasable === true && Number.isFinite(price)))
    throw new Error('The answer is no quote.');
  return data;
}

const under = (cle = generateIdempotencyKey()) => ({ headers: { ...SILENTLY.headers, 'X-Idempotency-Key': cle } });

/** `cle` is the key of the member's intention: the server charges it once, however often it comes. */
export const purchaseItem = (shopItemId: string, cle?: string): Promise<ShopPurchaseResult> =>
  apiClient.post('/shop/purchase', { shopItemId }, under(cle)).then(({ data }) => data);

export const purchasePack = (packId: string, cle?: string): Promise<ShopPurchaseResult> =>
  apiClient.post(path`/shop/packs/${packId}/purchase`, undefined, under(cle)).then(({ data }) => data);

/** The server always sends the whole inventory. */
export async function getInventory(type?: ShopItemType): Promise<InventoryItem[]> {
  const { data } = await apiClient.get('/shop/inventory');
  const entries = listOf(data)
    .filter(isRow)
    .map((entry) => ({ ...entry, shopItem: readItem(entry.shopItem) }) as unknown as InventoryItem);
  return type ? entries.filter(({ shopItem }) => shopItem?.type === type) : entries;
}

export const equipItem = (shopItemId: string): Promise<unknown> =>
  apiClient.post('/shop/equip', { shopItemId }, SILENTLY).then(({ data }) => data);

/** Takes the item's id, not that of its entry in the inventory. */
export async function unequipItem(shopItemId: string): Promise<void> {
  await apiClient.post(path`/shop/unequip/${shopItemId}`, undefined, SILENTLY);
}

export const getUserEquipment = (): Promise<Equipment> => apiClient.get('/shop/equipment').then(({ data }) => data);

export const getUserEquipmentOf = (memberId: string): Promise<Equipment> =>
  apiClient.get(path`/shop/equipment/${memberId}`).then(({ data }) => data);
