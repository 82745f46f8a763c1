import { useInfiniteQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { resolvedBetsQuery } from '#/features/betting/queries/betQueries';
import type { Bet } from '#/features/betting/rules/bet';
import type { Win } from './records';

/** Looks for the bet that brought a win: of those that ended with it, the one that paid as much. */
export function NameOfWin({ win: { betIds, winAmount }, onKnown }: { win: Win; onKnown: (bet: Bet) => void }) {
  const { data } = useInfiniteQuery(resolvedBetsQuery());
  const bet = data?.pages
    .flatMap((page) => page.data)
    .find((one) => one.status === 'WON' && one.winAmount === winAmount && betIds.includes(one.id));
  useEffect(() => {
    if (bet) onKnown(bet);
  }, [bet, onKnown]);
  return null;
}
