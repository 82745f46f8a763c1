import { queryOptions, useQuery } from '@tanstack/react-query';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { getInventory, getUserEquipment, getUserEquipmentOf } from './shopApi';
import type { ShopItemType } from './shopRecords';

const SHOP_READ = { staleTime: QUERY_STALE_TIMES.shop, gcTime: QUERY_GC_TIMES.standard, retry: 1 };

export const useInventory = (type?: ShopItemType, { enabled = true }: { enabled?: boolean } = {}) =>
  useQuery({ ...SHOP_READ, queryKey: queryKeys.shop.inventory(type), queryFn: () => getInventory(type), enabled });

export const useUserEquipment = () =>
  useQuery({ ...SHOP_READ, queryKey: queryKeys.shop.equipment, queryFn: getUserEquipment });

export const equipmentOfQuery = (memberId: string) =>
  queryOptions({
    ...SHOP_READ,
    queryKey: queryKeys.shop.equipmentDe(memberId),
    queryFn: () => getUserEquipmentOf(memberId),
  });
