import type { QueryClient } from '@tanstack/react-query';
import { findInQueryCache } from '#/core/cache/findInQueryCache';
import { queryKeys, sharedKeys } from '#/core/cache/queryKeys';
import { recentMovements, type Transaction, type WalletOverview } from '#/features/wallet/records';

/** Among what is cached: it asks the server nothing. */
export const trouverMouvement = (client: QueryClient, id: string): Transaction | null =>
  findInQueryCache<Transaction>(client, sharedKeys.walletTransactions, id) ??
  recentMovements(client.getQueryData<WalletOverview>(queryKeys.wallet.overview)).find((tx) => tx.id === id) ??
  null;
