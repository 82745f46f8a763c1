import { useState } from 'react';
import { useH2HHistory } from './h2hQueries';
import { duelsDesPages, type H2HHistoryPage, lireHistoriqueH2H, resteDesPages } from './headToHead';

/** The duels with a friend, page after page. Only the last page is watched; those before it are kept as they came. */
export function useDuelHistory(friendId: string) {
  const [page, setPage] = useState(1);
  // The list tells only once that its end is near, perhaps while the page is being read again.
  const [reached, setReached] = useState(0);
  const [pages, setPages] = useState<ReadonlyMap<number, H2HHistoryPage>>(new Map());
  const { data, isError, isPaused, isFetching, refetch } = useH2HHistory(friendId, page);
  if (data !== undefined && pages.get(page)?.source !== data) {
    setPages(new Map(pages).set(page, { ...lireHistoriqueH2H(data), source: data }));
  }
  if (reached === page && !isFetching && resteDesPages(pages, page)) setPage(page + 1);
  const isStored = pages.has(page);
  return {
    duels: duelsDesPages(pages, page),
    hasFailed: isError || (isPaused && !isStored),
    isComing: !isStored,
    retry: () => void refetch(),
    loadMore: () => setReached(page),
  };
}
