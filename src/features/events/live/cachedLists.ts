import type { Query, QueryClient, QueryKey } from '@tanstack/react-query';
import type { Event } from '#/features/events/event';

/** Events are cached as the answer of one search, or as pages of such answers. */
interface ListValue {
  data: readonly Event[];
}

interface PagedValue {
  pages: readonly ListValue[];
}

/** Answers the same record when there is nothing to change. */
type Rewrite = (event: Event) => Event;

const fieldsOf = (value: unknown) => (value ?? {}) as Record<string, unknown>;

export const estListe = (value: unknown): value is ListValue => Array.isArray(fieldsOf(value).data);

export const estInfinie = (value: unknown): value is PagedValue => Array.isArray(fieldsOf(value).pages);

export function reecrireListe<L extends ListValue>(list: L, eventId: string, rewrite: Rewrite): L {
  const place = list.data.findIndex(({ id }) => id === eventId);
  const event = list.data[place];
  const next = event && rewrite(event);
  if (!next || next === event) return list;
  return { ...list, data: list.data.map((one, index) => (index === place ? next : one)) };
}

/** Copies only what leads to the event: rows whose record stays the same aren't drawn again. */
function rewritten(value: unknown, eventId: string, rewrite: Rewrite): unknown {
  if (estInfinie(value)) {
    const pages = value.pages.map((page) => (estListe(page) ? reecrireListe(page, eventId, rewrite) : page));
    return pages.some((page, index) => page !== value.pages[index]) ? { ...value, pages } : value;
  }
  return estListe(value) ? reecrireListe(value, eventId, rewrite) : value;
}

function rewriteQuery(client: QueryClient, { queryKey, state }: Query, eventId: string, rewrite: Rewrite) {
  if (state.status !== 'success' || state.isInvalidated || !state.data) return;
  const next = rewritten(state.data, eventId, rewrite);
  // The rest of the list is as old as it was, and is fetched again when it was due.
  if (next !== state.data) client.setQueryData(queryKey, next, { updatedAt: state.dataUpdatedAt });
}

/** Changes an event in every list under the prefix that a screen shows. */
export function reecrireEvenement(client: QueryClient, prefix: QueryKey, eventId: string, rewrite: Rewrite) {
  for (const query of client.getQueryCache().findAll({ queryKey: prefix, type: 'active' })) {
    rewriteQuery(client, query, eventId, rewrite);
    // A further page arrives with the others as they were when it was asked for.
    if (query.state.fetchMeta?.fetchMore) {
      query.promise?.then(
        () => rewriteQuery(client, query, eventId, rewrite),
        () => {},
      );
    }
  }
}
