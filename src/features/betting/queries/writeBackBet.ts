import type { QueryClient } from '@tanstack/react-query';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import type { Bet } from '#/features/betting/rules/bet';
import { matchedAmount } from '#/features/betting/rules/gains';

/** What the list of open bets shows of a bet. */
const shownOf = (bet: Bet) => [bet.status, bet.amount ?? 0, matchedAmount(bet), bet.opponents?.length ?? 0];

/** Brings the open bets up to what the bet's own page has learned. A list that says the same stays the same object. */
export function writeBackBet(client: QueryClient, bet: Bet) {
  patchQuery<Bet[]>(client, queryKeys.bets.all, (list) => {
    const listed = list.find(({ id }) => id === bet.id);
    if (!listed || shownOf(listed).join() === shownOf(bet).join()) return undefined;
    return list.map((one) => (one === listed ? { ...one, ...bet } : one));
  });
}
