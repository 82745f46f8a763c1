import type { PersistedClient } from '@tanstack/react-query-persist-client';
import { savedMessage } from '#/core/messages/savedMessage';
import { isFirstPageOnlyKey, isSensitiveQueryKey, shouldPersistQueryKey } from './persistedKeys';

type SavedQuery = PersistedClient['clientState']['queries'][number];
type Data = Record<string, unknown>;

export const PERSISTED_MESSAGES_CAP = 50;

const isRecord = (value: unknown): value is Data => typeof value === 'object' && value !== null;

/** Cuts each data object once: the same object comes out as long as the same goes in, and so does its text. */
function cutOnce(cut: (data: Data) => Data) {
  const known = new WeakMap<object, Data>();
  return (query: SavedQuery): SavedQuery => {
    const data: unknown = query.state.data;
    if (!isRecord(data)) return query;
    const result = known.get(data) ?? cut(data);
    known.set(data, result);
    return result === data ? query : { ...query, state: { ...query.state, data: result } };
  };
}

function withLastMessages(page: Data): Data {
  const { messages } = page;
  if (!Array.isArray(messages)) return page;
  const saved = messages.slice(-PERSISTED_MESSAGES_CAP).map(savedMessage);
  const isWhole = saved.length === messages.length && saved.every((one, place) => one === messages[place]);
  return isWhole ? page : { ...page, messages: saved };
}

const onlyPage = (data: Data, page: unknown): Data => ({
  ...data,
  pages: [page],
  ...(Array.isArray(data.pageParams) && { pageParams: data.pageParams.slice(0, 1) }),
});

/** A chat history with its last messages; a paged one is cut to its newest page first. */
export const capMessages = cutOnce((data) => {
  if (!Array.isArray(data.pages)) return withLastMessages(data);
  const [first] = data.pages;
  if (!isRecord(first)) return data;
  const capped = withLastMessages(first);
  return data.pages.length === 1 && capped === first ? data : onlyPage(data, capped);
});

export const premierePageSeule = cutOnce((data) =>
  Array.isArray(data.pages) && data.pages.length > 1 ? onlyPage(data, data.pages[0]) : data,
);

const isBeingPublished = (row: unknown) => isRecord(row) && Boolean((isRecord(row.data) ? row.data : row).__isPending);

function publishedOnly(page: unknown) {
  if (!isRecord(page)) return page;
  const fields = Object.entries(page).map(([name, value]) => [
    name,
    Array.isArray(value) ? value.filter((row) => !isBeingPublished(row)) : value,
  ]);
  return Object.fromEntries(fields);
}

/** A feed without the posts on their way: after a restart nothing would ever replace them. */
const publishedFeed = cutOnce((data) =>
  Array.isArray(data.pages) ? { ...data, pages: data.pages.map(publishedOnly) } : data,
);

function asSaved(query: SavedQuery) {
  if (query.queryKey[0] === 'feed') return publishedFeed(query);
  if (isSensitiveQueryKey(query.queryKey)) return capMessages(query);
  return isFirstPageOnlyKey(query.queryKey) ? premierePageSeule(query) : query;
}

// NUL never stands in an answer of the server, so the marker is found only where we put it.
const MARKER = '\u0000data\u0000';
const QUOTED_MARKER = JSON.stringify(MARKER);

/** The replacement is given as a function: in a text, `$` would have a meaning. */
const fill = (frame: unknown, text: string) => JSON.stringify(frame).replace(QUOTED_MARKER, () => text);

const texts = new WeakMap<object, { updatedAt: number; text: string }>();

function textOfData({ data, dataUpdatedAt }: SavedQuery['state']): string {
  if (!isRecord(data)) return JSON.stringify(data) ?? 'null';
  const known = texts.get(data);
  if (known?.updatedAt === dataUpdatedAt) return known.text;
  const text = JSON.stringify(data);
  texts.set(data, { updatedAt: dataUpdatedAt, text });
  return text;
}

/**
 * What was read again in vain is still the last that is known: the next start shows it, and asks anew. A failure itself
 * is left out: it holds its request, with the token.
 */
const withoutFailure = ({ state }: SavedQuery) => ({
  ...state,
  status: 'success',
  error: null,
  fetchFailureCount: 0,
  fetchFailureReason: null,
  isInvalidated: state.isInvalidated || state.status === 'error',
});

const textOfQuery = (query: SavedQuery) =>
  fill({ ...query, state: { ...withoutFailure(query), data: MARKER } }, textOfData(query.state));

/** Writes the whole cache as JSON; what hasn't changed since the last time isn't written out again. */
export function serializeSync(client: PersistedClient): string {
  const queries = client.clientState.queries.filter((query) => shouldPersistQueryKey(query.queryKey));
  const list = queries.map((query) => textOfQuery(asSaved(query)));
  return fill({ ...client, clientState: { ...client.clientState, queries: MARKER } }, `[${list.join(',')}]`);
}

/** For a start with a network: opened again, a long list would be read whole, page after page. */
export const withShortLists = ({ clientState, ...client }: PersistedClient): PersistedClient => ({
  ...client,
  clientState: { ...clientState, queries: clientState.queries.map(premierePageSeule) },
});

const isReadable = (query: unknown) =>
  isRecord(query) &&
  Array.isArray(query.queryKey) &&
  isRecord(query.state) &&
  !(isRecord(query.state.data) && '__enc' in query.state.data);

/** Throws on a text that isn't a saved cache. Single entries that can't be read are left out. */
export function deserialize(text: string): PersistedClient {
  const client = JSON.parse(text) as PersistedClient | null;
  const queries: unknown = client?.clientState?.queries;
  if (!client || !Array.isArray(queries)) throw new Error('The saved cache cannot be read.');
  return { ...client, clientState: { ...client.clientState, queries: queries.filter(isReadable) } };
}
