import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import type { Bet } from '#/features/betting/rules/bet';
import { matchedAmount } from '#/features/betting/rules/gains';

/** What the list of open bets shows of a bet. */
const shownOf = (bet: Bet) => [
  ...[bet.status, bet.amount ?? 0, bet.amountRefunded ?? 0],
  ...[matchedAmount(bet), bet.opponents?.length ?? 0],
];

const fetchedAt = (client: QueryClient, key: QueryKey) => client.getQueryState(key)?.dataUpdatedAt || null;

/** Brings the open bets up to what the bet's own page has learned. A list that says the same stays the same object. */
export function writeBackBet(client: QueryClient, bet: Bet) {
  // The page may show at first what it knew long ago. What a list lends it has no time of its own.
  const ownTime = fetchedAt(client, queryKeys.bets.detail(bet.id));
  if (ownTime !== null && ownTime < (fetchedAt(client, queryKeys.bets.all) ?? 0)) return;
  patchQuery<Bet[]>(client, queryKeys.bets.all, (list) => {
    const listed = list.find(({ id }) => id === bet.id);
    if (!listed || shownOf(listed).join() === shownOf(bet).join()) return undefined;
    return list.map((one) => (one === listed ? { ...one, ...bet } : one));
  });
}
