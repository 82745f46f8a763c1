import { type QueryClient, type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { findInQueryCache } from '#/core/cache/findInQueryCache';
import { queryKeys } from '#/core/cache/queryKeys';
import type { Event, EventMember } from '#/features/events/event';
import type { JoueurPerche } from '#/ui/outcomes/PercheAvatars';
import { percheDe } from './position';

const PERSONNE: readonly JoueurPerche[] = [];
const LISTES: readonly unknown[] = ['accueil', 'OPEN', 'infinite', 'trending'];

export const estUneListeDEvenements = ([famille, liste]: QueryKey) =>
  famille === queryKeys.events.list[0] && LISTES.includes(liste);

/** Each member once, and only those who have a name. */
export function perchesDe(members: readonly EventMember[] | null | undefined): readonly JoueurPerche[] {
  const named = (members ?? []).filter(({ username }) => username);
  const once = named.filter(({ id }, index) => named.findIndex((other) => other.id === id) === index);
  return once.length > 0 ? once.map(percheDe) : PERSONNE;
}

function lire(client: QueryClient, eventId: string | undefined) {
  try {
    return perchesDe(findInQueryCache<Event>(client, queryKeys.events.list, eventId)?.recentBettors);
  } catch {
    return PERSONNE;
  }
}

const memesJoueurs = (one: readonly JoueurPerche[], other: readonly JoueurPerche[]) =>
  one.length === other.length &&
  one.every(({ id, photoUrl }, index) => id === other[index]?.id && photoUrl === other[index]?.photoUrl);

/** Who last bet on an event, as far as a list in the cache knows. It asks the server nothing. */
export function useParieursEnCache(eventId: string | undefined) {
  const client = useQueryClient();
  const [connus, retenir] = useState(() => ({ eventId, joueurs: lire(client, eventId) }));
  if (connus.eventId !== eventId) retenir({ eventId, joueurs: lire(client, eventId) });

  useEffect(
    () =>
      client.getQueryCache().subscribe((news) => {
        if (news.type !== 'updated' || news.action.type !== 'success') return;
        if (!estUneListeDEvenements(news.query.queryKey)) return;
        const joueurs = lire(client, eventId);
        retenir((avant) =>
          avant.eventId === eventId && memesJoueurs(avant.joueurs, joueurs) ? avant : { eventId, joueurs },
        );
      }),
    [client, eventId],
  );

  return connus.joueurs;
}
