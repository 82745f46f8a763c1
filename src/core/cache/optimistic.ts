import type { Query, QueryClient, QueryKey } from '@tanstack/react-query';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { invalidateExactly } from './invalidate';
import { patchQuery } from './patchQuery';
import { readAgainExactly } from './readAgain';

const hasData = ({ state }: Query) => state.data !== undefined;

/**
 * Shows a change before the server has confirmed it, and answers how to take it back, which reads the truth again:
 *
 *   onMutate: (muted, { client }) => patchCaches(client, [key], () => patchQuery(client, key, withMuted(muted))),
 *   onError: (_failure, _muted, undo) => undo?.(),
 *
 * `keys` cover everything that `change` touches, by itself or, unless `exact`, as a prefix.
 */
export async function patchCaches(
  client: QueryClient,
  keys: QueryKey[],
  change: () => void,
  { exact = false } = {},
): Promise<() => void> {
  const session = generationDeSession();
  // An answer that is on its way was given before the change, and would hide it. A first load goes on: there is
  // nothing to change in it, and nobody would start it again.
  const isRead = (query: Query) => hasData(query) && query.state.fetchStatus !== 'idle';
  const interrupted = keys.flatMap((queryKey) =>
    client.getQueryCache().findAll({ queryKey, exact, predicate: isRead }),
  );
  await Promise.all(interrupted.map(({ queryKey }) => client.cancelQueries({ queryKey, exact: true })));
  if (!sessionToujours(session)) return () => {};

  const read = () => new Map(keys.flatMap((queryKey) => client.getQueriesData({ queryKey, exact })));
  const before = read();
  change();
  // What they were read for is still to come, once the write is through.
  readAgainExactly(client, ...interrupted.map(({ queryKey }) => queryKey));
  const changed = [...read()].filter(([key, data]) => before.has(key) && before.get(key) !== data);
  return () => {
    if (!sessionToujours(session)) return;
    for (const [key, shown] of changed) {
      // What has been pushed or changed since would be lost with it.
      if (client.getQueryData(key) === shown) patchQuery(client, key, () => before.get(key));
      // The server may have done it all the same, or refused because what was shown is old.
      invalidateExactly(client, key);
    }
  };
}
