import { type QueryClient, useMutation, useQueryClient } from '@tanstack/react-query';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import { poserSoldeServi } from '#/core/session/servedBalance';
import { equipItem, unequipItem } from './shopApi';
import type { ShopPurchaseResult } from './shopRecords';

/** What a purchase leaves in the cache; without an answer, it has failed. An open quote is asked again either way. */
export function applyPurchase(client: QueryClient, answer: ShopPurchaseResult | undefined) {
  if (answer) poserSoldeServi(client, answer.newBalance);
  else invalidate(client, queryKeys.user.balance);
  invalidate(client, queryKeys.shop.all, queryKeys.wallet.overview);
}

/** Pending until the inventory and the profile have been read again. */
function useChangeOfEquipment(change: (shopItemId: string) => Promise<unknown>) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: (shopItemId: string) => change(shopItemId),
    onSuccess: () =>
      Promise.all([queryKeys.shop.all, queryKeys.profile.me].map((queryKey) => client.invalidateQueries({ queryKey }))),
  });
}

export const useEquipItem = () => useChangeOfEquipment(equipItem);
export const useUnequipItem = () => useChangeOfEquipment(unequipItem);
