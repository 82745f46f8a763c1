import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { patchQueries } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import { auFinDeSession } from '#/core/session/purge';
import { mapPages } from '#/features/feed/cache/cachedPages';
import type { FeedItem } from '#/features/feed/feedItem';
import type { FeedTarget } from '#/features/feed/post';
import { appState } from '#/platform/appState';
import { cleDeCible, cleDeMasquage, masquagesDuFil } from './masquagesDuFil';

/** An answer that was on its way, or comes from a lagging server, may still hold what was hidden. */
const FENETRE_REFILTRAGE_MS = 30_000;

export function retirerDuFil(client: QueryClient, targets: readonly FeedTarget[]) {
  if (targets.length === 0) return;
  const keys = new Set(targets.map(cleDeCible));
  const estVise = (item: FeedItem) => keys.has(cleDeMasquage(item));
  const filtrerLeFil = () =>
    patchQueries(client, queryKeys.feed.all, (cache) =>
      mapPages(cache, (page) =>
        page.items?.some(estVise) ? { ...page, items: page.items.filter((item) => !estVise(item)) } : page,
      ),
    );

  filtrerLeFil();
  const stopListening = client.getQueryCache().subscribe((event) => {
    const wasFetched = event.type === 'updated' && event.action.type === 'success' && !event.action.manual;
    if (wasFetched && event.query.queryKey[0] === queryKeys.feed.all[0]) filtrerLeFil();
  });
  const timer = setTimeout(stop, FENETRE_REFILTRAGE_MS);
  const stopWaitingForSignOut = auFinDeSession(stop);
  function stop() {
    clearTimeout(timer);
    stopListening();
    stopWaitingForSignOut();
  }
}

async function solder(client: QueryClient) {
  const { cles, cibles } = await masquagesDuFil.confirmerTout();
  // In this order, or the card would show again between its placeholder and nothing.
  retirerDuFil(client, cibles);
  masquagesDuFil.oublier(cles);
}

let mounted = 0;

/** What was hidden without a reason goes to the server when the member leaves the app or the last feed. */
export function useConfirmationDesMasquages() {
  const client = useQueryClient();
  useEffect(() => {
    const settle = () => void solder(client).catch(() => {});
    mounted += 1;
    const stop = appState.subscribe((phase) => {
      if (phase === 'background') settle();
    });
    return () => {
      stop();
      mounted -= 1;
      if (mounted === 0) settle();
    };
  }, [client]);
}
