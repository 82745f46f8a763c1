import { keepPreviousData, queryOptions, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import {
  deleteReaction,
  getChatMessages,
  getReactions,
  type MatchMessagesPage,
  type MatchReaction,
  type NewMatchReaction,
  sendChatMessage,
  sendReaction,
} from './matchChatApi';

export const matchChatKeys = queryKeys.matchChat;

type MatchId = string | null | undefined;

const LIFETIMES = { staleTime: QUERY_STALE_TIMES.conversationMessages, gcTime: QUERY_GC_TIMES.critical };

export const matchMessagesQuery = (matchId: string) =>
  queryOptions({ queryKey: matchChatKeys.messages(matchId), queryFn: () => getChatMessages(matchId), ...LIFETIMES });

const matchReactionsQuery = (matchId: string) =>
  queryOptions({ queryKey: matchChatKeys.reactions(matchId), queryFn: () => getReactions(matchId), ...LIFETIMES });

export const useMatchMessages = (matchId: MatchId) =>
  useQuery({ ...matchMessagesQuery(matchId ?? ''), enabled: Boolean(matchId), placeholderData: keepPreviousData });

export const useMatchReactions = (matchId: MatchId) =>
  useQuery({ ...matchReactionsQuery(matchId ?? ''), enabled: Boolean(matchId), placeholderData: keepPreviousData });

export function useSendMatchMessage(matchId: string) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: (content: string) => sendChatMessage(matchId, content),
    onSuccess: (message) =>
      client.setQueryData<MatchMessagesPage>(matchChatKeys.messages(matchId), (page) =>
        page ? { ...page, messages: [...page.messages, message] } : { messages: [message], hasMore: false },
      ),
  });
}

export function useSendMatchReaction(matchId: string) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: ({ type, content, sonicStickerId }: NewMatchReaction) =>
      sendReaction(matchId, type, content, sonicStickerId),
    onSuccess: (reaction) =>
      client.setQueryData<MatchReaction[]>(matchChatKeys.reactions(matchId), (all = []) => [...all, reaction]),
  });
}

export function useDeleteMatchReaction(matchId: string) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: (id: string) => deleteReaction(matchId, id),
    onSuccess: (_answer, id) =>
      client.setQueryData<MatchReaction[]>(matchChatKeys.reactions(matchId), (all = []) =>
        all.filter((reaction) => reaction.id !== id),
      ),
  });
}
