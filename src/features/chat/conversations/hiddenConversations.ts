import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { auFinDeSession } from '#/core/session/purge';
import { useSession } from '#/core/session/SessionContext';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import { keyValue } from '#/platform/keyValue';
import { getHiddenConversations } from './conversationsApi';
import { relireLesListes } from './conversationWrites';

const cleaned = new Set<string>();

/** Where earlier versions kept the hidden chats on the device. */
export const cleAncienDossier = (userId: string) => `@zebrolan_discussions_masquees:${userId}`;

export async function oublierAncienDossier(userId: string) {
  if (cleaned.has(userId)) return;
  cleaned.add(userId);
  try {
    await keyValue.removeItem(cleAncienDossier(userId));
  } catch {
    cleaned.delete(userId);
  }
}

export const reinitialiserAncienDossier = () => cleaned.clear();

auFinDeSession(reinitialiserAncienDossier);

export function useDiscussionsMasquees({ enabled = true, staleTime = QUERY_STALE_TIMES.conversations } = {}) {
  const { user, isAuthenticated } = useSession();
  const userId = user?.id;
  useEffect(() => {
    if (userId) void oublierAncienDossier(userId);
  }, [userId]);
  return useQuery({
    queryKey: queryKeys.conversations.hidden,
    queryFn: getHiddenConversations,
    staleTime,
    enabled: isAuthenticated && enabled,
  });
}

/** Follows the chats that are hidden, or shown again, on another device. */
export function useSuiviDesMasquages() {
  const client = useQueryClient();
  useSocketEvent('dm:conversation_updated', (update: { hidden?: unknown } | null) => {
    if (typeof update?.hidden === 'boolean') relireLesListes(client);
  });
}
