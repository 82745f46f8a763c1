import type { QueryClient } from '@tanstack/react-query';
import { QUERY_GC_TIMES } from '#/core/cache/lifetimes';
import { prechargerPageZero } from '#/core/cache/prefetch';
import { queryKeys } from '#/core/cache/queryKeys';
import { whenIdle } from '#/core/cache/whenIdle';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { conversationsQuery } from '#/features/chat/conversations/conversationQueries';
import { directHistory } from '#/features/chat/messages/history';

const CONVERSATIONS = 3;

/** Has the latest chats open on their messages. Never fails, and nothing of it outlives the session. */
export async function prefetchAfterLogin(client: QueryClient): Promise<void> {
  const session = generationDeSession();
  await whenIdle();
  if (!sessionToujours(session)) return;
  const conversations = await client.fetchQuery(conversationsQuery).catch(() => []);
  if (!sessionToujours(session)) return;
  const { messagesInfinite } = queryKeys.conversations;
  await Promise.all(
    conversations
      .slice(0, CONVERSATIONS)
      .map(({ id }) =>
        prechargerPageZero(
          client,
          messagesInfinite(id),
          () => directHistory.readPage(client, id),
          QUERY_GC_TIMES.critical,
        ),
      ),
  );
  await import('#/features/leagues/chat/warmUp')
    .then(({ warmUpLeagues }) => (sessionToujours(session) ? warmUpLeagues(client) : undefined))
    .catch(() => {});
}
