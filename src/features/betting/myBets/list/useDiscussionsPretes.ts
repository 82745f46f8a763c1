import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { whenIdle } from '#/core/cache/whenIdle';
import type { Bet } from '#/features/betting/rules/bet';
import { matchMessagesQuery } from '#/features/chat/match/useMatchChat';

const PREMIERS = 3;

const matchsDe = (bets: readonly Bet[]) =>
  bets
    .filter(({ matches }) => matches?.some(({ id }) => id))
    .slice(0, PREMIERS)
    .flatMap(({ matches = [] }) => matches.flatMap(({ id }) => id ?? []));

/** Fetches what was said in the first matches, once the screen has nothing better to do: their chats open at once. */
export function useDiscussionsPretes(bets: readonly Bet[]) {
  const client = useQueryClient();
  const matchs = matchsDe(bets).join();
  useEffect(() => {
    let vaut = matchs !== '';
    void whenIdle().then(() => {
      if (!vaut) return;
      for (const id of matchs.split(',')) void client.prefetchQuery(matchMessagesQuery(id));
    });
    return () => {
      vaut = false;
    };
  }, [client, matchs]);
}
