import { type InfiniteData, type QueryClient, useInfiniteQuery, useMutation, useQuery } from '@tanstack/react-query';
import { invalidate } from '#/core/cache/invalidate';
import { QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { useSession } from '#/core/session/SessionContext';
import { toast } from '#/core/toast';
import { codeErreurAuth } from '#/features/auth/authErrors';
import { i18n } from '#/i18n/i18n';
import type { Conversation } from './conversation';
import {
  acceptConversationRequest,
  curseurDesDemandes,
  getConversationRequests,
  getConversationRequestsCount,
} from './conversationsApi';

// A request is a chat that a stranger began, until the member accepts it.

type Folder = InfiniteData<Conversation[]>;

export const REQUESTS_KEY = queryKeys.conversations.requests('REQUESTS');
const { all, requestCount } = queryKeys.conversations;

export function aplatirDemandes({ pages }: Folder): Conversation[] {
  const rows = pages.flat();
  return rows.filter(({ id }, place) => rows.findIndex((one) => one.id === id) === place);
}

export const useConversationRequests = () =>
  useInfiniteQuery({
    queryKey: REQUESTS_KEY,
    queryFn: ({ pageParam }) => getConversationRequests(pageParam),
    initialPageParam: undefined as string | undefined,
    getNextPageParam: curseurDesDemandes,
    select: aplatirDemandes,
    staleTime: QUERY_STALE_TIMES.conversations,
    enabled: useSession().isAuthenticated,
  });

export const useConversationRequestCount = ({ enabled = true }: { enabled?: boolean } = {}) =>
  useQuery({
    queryKey: requestCount,
    queryFn: getConversationRequestsCount,
    staleTime: QUERY_STALE_TIMES.conversations,
    enabled: useSession().isAuthenticated && enabled,
  });

/** Takes a request out of the cached folder and its count; answers how to put both back. */
export function retirerDemande(client: QueryClient, conversationId: string): () => void {
  const folder = client.getQueryData<Folder>(REQUESTS_KEY);
  const count = client.getQueryData<number>(requestCount);
  if (folder?.pages.flat().some(({ id }) => id === conversationId)) {
    const pages = folder.pages.map((page) => page.filter(({ id }) => id !== conversationId));
    patchQuery<Folder>(client, REQUESTS_KEY, () => ({ ...folder, pages }));
    patchQuery<number>(client, requestCount, (before) => Math.max(0, before - 1));
  }
  return () => {
    client.setQueryData(REQUESTS_KEY, folder);
    client.setQueryData(requestCount, count);
  };
}

/** The same, and no answer that is on its way brings the request back. */
export async function retirerDemandeSansCourse(client: QueryClient, conversationId: string) {
  await client.cancelQueries({ queryKey: REQUESTS_KEY });
  return retirerDemande(client, conversationId);
}

export const useAcceptConversationRequest = () =>
  useMutation({
    mutationFn: acceptConversationRequest,
    onMutate: async (conversationId, { client }) => ({
      session: generationDeSession(),
      putBack: await retirerDemandeSansCourse(client, conversationId),
    }),
    onError: (failure, _id, before) => {
      if (!before || !sessionToujours(before.session)) return;
      const isGone = codeErreurAuth(failure) === 'conversation_not_found';
      if (!isGone) before.putBack();
      toast.error(i18n.t(isGone ? 'requests.acceptIntrouvable' : 'requests.acceptError'));
    },
    onSettled: (_answer, _failure, _id, _before, { client }) => invalidate(client, all),
  });
