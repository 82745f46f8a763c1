import type { QueryClient } from '@tanstack/react-query';
import { queryKeys } from '#/core/cache/queryKeys';
import { readAgain } from '#/core/cache/readAgain';
import { poserSoldeServi } from '#/core/session/servedBalance';

/**
 * Call it before asking the server. A balance that was pushed while the answer was on its way is the newer one: it
 * stays, and is asked for again.
 */
export function watchBalance(client: QueryClient) {
  const updates = () => client.getQueryState(queryKeys.user.balance)?.dataUpdateCount;
  const before = updates();
  return (balance: number, showInWallet: () => void) => {
    if (!Number.isFinite(balance)) throw new Error('The server sent no balance.');
    if (updates() !== before) return readAgain(client, queryKeys.user.balance, queryKeys.wallet.overview);
    showInWallet();
    poserSoldeServi(client, balance);
  };
}

export type TakeBalance = ReturnType<typeof watchBalance>;
