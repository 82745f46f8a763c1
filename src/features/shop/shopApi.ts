import { apiClient } from '#/core/api/apiClient';
import { path } from '#/core/api/path';
import { isRow, listOf } from '#/core/api/servedRows';
import type { Equipment, InventoryItem, ShopItemType } from './shopRecords';

/** The server always sends the whole inventory. */
export async function getInventory(type?: ShopItemType): Promise<InventoryItem[]> {
  const { data } = await apiClient.get('/shop/inventory');
  const entries = listOf(data).filter(isRow) as unknown as InventoryItem[];
  return type ? entries.filter(({ shopItem }) => shopItem?.type === type) : entries;
}

export const getUserEquipment = (): Promise<Equipment> => apiClient.get('/shop/equipment').then(({ data }) => data);

export const getUserEquipmentOf = (memberId: string): Promise<Equipment> =>
  apiClient.get(path`/shop/equipment/${memberId}`).then(({ data }) => data);
