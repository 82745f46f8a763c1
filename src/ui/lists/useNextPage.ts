import type { InfiniteData } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

export interface PagedQuery {
  data?: InfiniteData<unknown> | undefined;
  hasNextPage: boolean;
  isFetching: boolean;
  /** Offline, a request rests until the network is back. */
  isPaused: boolean;
  isFetchNextPageError: boolean;
  fetchNextPage: () => Promise<unknown>;
}

/**
 * A list tells only once that its end is near. The page is owed from then on: it is asked for after a refresh that is
 * under way, and again when a like has cancelled the request. Where a page may bring no new row, `rows` says how many
 * there are: the list doesn't tell a second time, so the page after it is asked for as well.
 */
export function useNextPage(query: PagedQuery, list = '', rows?: number) {
  const { data, hasNextPage, isFetching, isPaused, isFetchNextPageError, fetchNextPage } = query;
  const [reached, setReached] = useState<string>();
  const end = JSON.stringify([list, ...(rows === undefined ? [data?.pageParams.at(-1), data?.pages.length] : [rows])]);
  const isDue = reached === end && hasNextPage && !isFetching && !isPaused && !isFetchNextPageError;
  if (reached !== undefined && reached !== end) setReached(undefined);
  useEffect(() => {
    if (isDue) void fetchNextPage();
  }, [isDue, fetchNextPage]);
  return {
    hasNextPage,
    hasFailed: isPaused || (isFetchNextPageError && !isFetching),
    onEndReached: () => setReached(end),
    retry: () => void fetchNextPage(),
  };
}

export type NextPage = ReturnType<typeof useNextPage>;
