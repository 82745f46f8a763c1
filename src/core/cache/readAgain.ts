import type { InfiniteData, Mutation, Query, QueryClient, QueryFunction, QueryKey } from '@tanstack/react-query';
import { withFirstPage } from './pagedRows';
import { patchQuery } from './patchQuery';
import { trimInfiniteFeedPages } from './trimPages';

const GATHER_MS = 300;

interface Due {
  queries: Set<Query>;
  timer?: ReturnType<typeof setTimeout>;
}

const dueOf = new WeakMap<QueryClient, Due>();

const pagesOf = ({ state }: Query) => {
  const data = state.data as InfiniteData<unknown> | undefined;
  return Array.isArray(data?.pages) && Array.isArray(data.pageParams) ? data : undefined;
};

/** Every further page costs a request of its own. */
const isLong = (query: Query) => (pagesOf(query)?.pages.length ?? 0) > 1;

/**
 * How often in a row each long list was written while its first page was read. One that is written all the time, as with
 * odds, would else be asked for without an end.
 */
const crossings = new WeakMap<Query, number>();
const MOST_CROSSINGS = 2;

/** Reads the first page of a long list and leaves the others: a push tells of what is new. */
async function readFirstPage(client: QueryClient, query: Query) {
  const { queryKey, options } = query;
  const writes = query.state.dataUpdateCount;
  const fresh = await (options.queryFn as QueryFunction<unknown>)({
    client,
    queryKey,
    pageParam: pagesOf(query)?.pageParams[0],
    direction: 'forward',
    signal: new AbortController().signal,
    meta: options.meta,
  });
  if (client.getQueryCache().get(query.queryHash) !== query) return;
  // Read on meanwhile: the further page brings the first one back as it was.
  if (query.state.fetchStatus === 'fetching') return schedule(client, [query]);
  const crossed = query.state.dataUpdateCount === writes ? 0 : (crossings.get(query) ?? 0) + 1;
  if (crossed > 0 && crossed <= MOST_CROSSINGS) {
    // This answer may lack what was written.
    crossings.set(query, crossed);
    return schedule(client, [query]);
  }
  crossings.delete(query);
  const pages = pagesOf(query);
  const merged = pages && withFirstPage(pages, fresh, query.meta);
  if (merged) client.setQueryData(queryKey, merged);
  else void client.refetchQueries({ queryKey, exact: true });
}

const isMissing = ({ state }: Query) => state.status === 'error' || state.isInvalidated;

const LONGEST_WRITE_MS = 5000;

/** Whether something shows that the server may not have written yet: read now, it could answer what was there before. */
const isBeingWritten = ({ state: { context, submittedAt } }: Mutation<unknown, Error, unknown, unknown>) =>
  context !== undefined && Math.abs(Date.now() - submittedAt) < LONGEST_WRITE_MS;

/** Also a short list, once it stands, where the member would lose the row that they are reading. */
const isReadInPart = (query: Query) => {
  const { status, fetchStatus } = query.state;
  return isLong(query) || Boolean(query.meta?.holdsArrivals && status === 'success' && fetchStatus === 'idle');
};

/** Asked for anew, it would give up the further page that is on its way. */
const isReadingOn = ({ state: { fetchStatus, fetchMeta } }: Query) =>
  fetchStatus === 'fetching' && fetchMeta?.fetchMore !== undefined;

function readDue(client: QueryClient) {
  const queries = dueOf.get(client)?.queries ?? new Set();
  dueOf.delete(client);
  if (client.isMutating({ predicate: isBeingWritten }) > 0) return schedule(client, [...queries]);
  const readingOn = [...queries].filter(isReadingOn);
  schedule(client, readingOn);
  // A further page makes a long list look fresh, though its first page is as old as before.
  const isDue = (query: Query) =>
    queries.has(query) && !readingOn.includes(query) && (isLong(query) || isMissing(query));
  void client.refetchQueries({ type: 'active', predicate: (query) => isDue(query) && !isReadInPart(query) });
  for (const query of client.getQueryCache().findAll({ type: 'active', predicate: isDue })) {
    // One that fails stays out of date, and is read when its screen opens next.
    if (isReadInPart(query) && !query.isDisabled()) readFirstPage(client, query).catch(() => {});
  }
}

function schedule(client: QueryClient, queries: readonly Query[]) {
  if (queries.length === 0) return;
  const due = dueOf.get(client) ?? { queries: new Set() };
  for (const query of queries) due.queries.add(query);
  due.timer ??= setTimeout(() => readDue(client), GATHER_MS);
  dueOf.set(client, due);
}

/**
 * For what the server pushes. All under these keys is out of date at once, and read again a moment later: pushes come in
 * swarms, and each would ask for the same. Of a long list only the first page is read, however far it was scrolled.
 */
export function readAgain(client: QueryClient, ...keys: QueryKey[]) {
  const queries = keys.flatMap((queryKey) => client.getQueryCache().findAll({ queryKey }));
  for (const query of queries) query.invalidate();
  schedule(client, queries);
}

/** The same for these entries alone, not for what lies under them. */
export function readAgainExactly(client: QueryClient, ...keys: QueryKey[]) {
  const queries = keys.flatMap((queryKey) => client.getQueryCache().findAll({ queryKey, exact: true }));
  for (const query of queries) query.invalidate();
  schedule(client, queries);
}

/** Since when pushes may have been missed: at first, since the app was closed. */
let absentSince = Date.now();

export const noteAbsence = () => {
  absentSince = Date.now();
};

const JUST_READ_MS = 10_000;

/**
 * For what may have been pushed in an absence, entry by entry. What has just been read since then is left: at a start the
 * screens ask before the first sync does. Read earlier, it misses what was pushed until the connection came back.
 */
export function readOldAgain(client: QueryClient, ...keys: QueryKey[]) {
  const recent = Math.max(absentSince, Date.now() - JUST_READ_MS);
  const isOld = (key: QueryKey) => (client.getQueryState(key)?.dataUpdatedAt ?? 0) <= recent;
  readAgainExactly(client, ...keys.filter(isOld));
}

/** What a screen shows and couldn't be read, or read again, while the server was away. Nothing else would ask for it. */
export function readMissedAgain(client: QueryClient) {
  // Read while the phone's clock was ahead, it would count as fresh until that time has come.
  const isAhead = ({ state }: Query) => state.dataUpdatedAt > Date.now();
  for (const query of client.getQueryCache().findAll({ predicate: isAhead })) query.invalidate();
  schedule(client, client.getQueryCache().findAll({ type: 'active', predicate: isMissing }));
}

/** A long list that nobody shows any more keeps its first page: opened again, it would be read whole. */
export function trimWhenLeft(client: QueryClient) {
  return client.getQueryCache().subscribe(({ type, query }) => {
    if (type !== 'observerRemoved' || query.getObserversCount() > 0 || !isLong(query)) return;
    // The next screen may be taking it over just now.
    setTimeout(() => {
      if (query.getObserversCount() > 0) return;
      patchQuery<InfiniteData<unknown>>(client, query.queryKey, (data) => trimInfiniteFeedPages(data, 1));
    });
  });
}
