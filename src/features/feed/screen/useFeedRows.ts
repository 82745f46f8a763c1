import { type InfiniteData, type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import { trimInfiniteFeedPages } from '#/core/cache/trimPages';
import { useUserId } from '#/features/auth/useAuth';
import { dedupServerItems, injectDiscover, itemKey } from '#/features/feed/cache/unifiedItems';
import type { ServedItem } from '#/features/feed/feedItem';
import { isPostOf } from '#/features/feed/post';
import { unifiedFeedKey } from '#/features/feed/queries/feedKeys';
import { useUnifiedFeed } from '#/features/feed/queries/feedQueries';
import { CADENCE_MUR, enLigneDuFil, fusionnerFilEtMur } from '#/features/wall/filters/fusionnerFilEtMur';
import { filtresMurPourRequete } from '#/features/wall/filters/wallFilter';
import type { Klash } from '#/features/wall/klash';
import { klashsDesPages, useWallList, useWallRefresh } from '#/features/wall/queries/wallQueries';
import { useWallFlags } from '#/features/wall/wallFlags';
import { useNextPage } from '#/ui/lists/useNextPage';
import type { FeedFilters } from './useFeedFilters';
import { useHeldArrivals } from './useHeldArrivals';

const KLASH_RULES = { keyOf: ({ id }: Klash) => id, isOwn: ({ isOwn }: Klash) => isOwn };

const WALL_PATIENCE_MS = 1500;

/** True while the condition is, but for so long at the most. */
function useAtFirst(condition: boolean, ms: number) {
  const [isOver, setOver] = useState(false);
  if (isOver && !condition) setOver(false);
  useEffect(() => {
    if (!condition) return;
    const timer = setTimeout(() => setOver(true), ms);
    return () => clearTimeout(timer);
  }, [condition, ms]);
  return condition && !isOver;
}

/** The unified feed and the wall as one list of rows. */
export function useFeedRows(
  { affichage, categorie, filtresMur, murOuvert }: FeedFilters,
  search: string,
  actif: boolean,
) {
  const client = useQueryClient();
  const memberId = useUserId();
  const { isLoading: areRightsLoading } = useWallFlags();
  const showsFeed = affichage !== 'klashs';
  const showsWall = affichage !== 'posts' && murOuvert;
  const feedFilter = { category: categorie ?? undefined, search };
  const wallFilter = { ...filtresMurPourRequete(affichage, filtresMur, categorie), ...(search && { q: search }) };
  const feed = useUnifiedFeed({ ...feedFilter, enabled: actif && showsFeed });
  const wall = useWallList(wallFilter, { enabled: actif && showsWall });
  useWallRefresh(murOuvert);

  const [refreshes, setRefreshes] = useState(0);
  const view = JSON.stringify([affichage, feedFilter, wallFilter]);
  const reading = `${refreshes}${view}`;
  const posts = useHeldArrivals(dedupServerItems(showsFeed ? feed.data?.pages : []), feed, {
    // Another view of the same posts lets none in: between them and the ones below there may be a gap.
    reading: `${refreshes}${JSON.stringify(feedFilter)}`,
    keyOf: itemKey,
    isOwn: (item) => item.type === 'post' && isPostOf(item.data, memberId),
  });
  const items = posts.shown;
  const served = klashsDesPages(showsWall ? wall.data : undefined);
  const { shown: klashs, held: heldKlashs } = useHeldArrivals(served, wall, { reading, ...KLASH_RULES });

  const isWallLoading = (showsWall && wall.isLoading) || areRightsLoading;
  // Klashs that came a moment after the posts would push them apart; a wall that takes longer holds nothing up.
  const waitsForWall = useAtFirst(isWallLoading, WALL_PATIENCE_MS);
  const isFeedLoading = showsFeed && feed.isLoading;
  const filEpuise = !feed.hasNextPage && !feed.isPending;
  let rows: ServedItem[] = [];
  if (affichage === 'posts') rows = items.filter(({ type }) => type !== 'wallbet');
  else if (affichage === 'klashs') rows = klashs.map(enLigneDuFil);
  else if (!isFeedLoading && !waitsForWall) rows = fusionnerFilEtMur(items, klashs, { filEpuise });

  const paged = (showsFeed && !filEpuise) || !showsWall ? feed : wall;
  const next = useNextPage(paged, view);
  const needsKlashs = actif && showsWall && wall.hasNextPage && klashs.length * CADENCE_MUR < items.length;
  const { fetchNextPage: fetchKlashs, isError: hasWallFailed } = wall;
  const isWallBusy = wall.fetchStatus !== 'idle';
  useEffect(() => {
    if (needsKlashs && !isWallBusy && !hasWallFailed) void fetchKlashs();
  }, [needsKlashs, isWallBusy, hasWallFailed, fetchKlashs]);

  const retry = () => Promise.all([showsFeed && feed.refetch(), showsWall && wall.refetch()]);
  const keepFirstPage = (key: QueryKey) =>
    patchQuery<InfiniteData<unknown>>(client, key, (data) => trimInfiniteFeedPages(data, 1));

  /** What has arrived shows with the rest. */
  const letIn = () => setRefreshes((count) => count + 1);

  /** For a member who is at the top: the pages below are dropped, and what has arrived is let in. */
  async function refresh() {
    keepFirstPage(unifiedFeedKey(feedFilter));
    keepFirstPage(queryKeys.wall.list(wallFilter));
    await retry();
    letIn();
  }

  // The feed may show one that the wall still holds back.
  const shown = new Set(rows.map(itemKey));

  return {
    // Who searches or filters wants what they asked for.
    rows: affichage === 'klashs' || search || categorie ? rows : injectDiscover(rows),
    view,
    readAt: posts.readAt,
    held: {
      posts: posts.held.filter(({ type }) => type === 'post').length,
      klashs: heldKlashs.filter((klash) => !shown.has(itemKey(enLigneDuFil(klash)))).length,
    },
    next,
    retry,
    refresh,
    letIn,
    isRetrying: feed.isRefetching || wall.isRefetching,
    facts: {
      elements: rows.length,
      publications: rows.filter(({ type }) => type !== 'wallbet').length,
      enCours: isFeedLoading || isWallLoading,
      filEnErreur: showsFeed && feed.isError && !feed.isFetchNextPageError,
      murEnErreur: showsWall && wall.isError && !(paged === wall && wall.isFetchNextPageError),
    },
  };
}
