import type { QueryClient } from '@tanstack/react-query';
import { QUERY_GC_TIMES } from '#/core/cache/lifetimes';
import { prechargerPageZero } from '#/core/cache/prefetch';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { groupThreads } from '#/features/chat/messages/threads';
import { myGroupsQuery } from '#/features/leagues/leagueQueries';
import { groupHistory } from './groupThreads';

const LEAGUES = 2;

/** Has the first leagues' chats open on their messages. */
export async function warmUpLeagues(client: QueryClient) {
  const session = generationDeSession();
  const leagues = await client.fetchQuery(myGroupsQuery);
  if (!sessionToujours(session)) return;
  await Promise.all(
    leagues
      .slice(0, LEAGUES)
      .map(({ id }) =>
        prechargerPageZero(
          client,
          groupThreads.pagedKey(id),
          () => groupHistory.readPage(client, id),
          QUERY_GC_TIMES.critical,
        ),
      ),
  );
}
