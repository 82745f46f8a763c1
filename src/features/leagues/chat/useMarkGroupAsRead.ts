import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useEffect, useSyncExternalStore } from 'react';
import { patchCaches } from '#/core/cache/optimistic';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import { isLocalCopy } from '#/core/messages/message';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';
import type { Message } from '#/features/chat/messages/message';
import { follow } from '#/features/chat/messages/messageActions';
import type { Group } from '#/features/leagues/group';
import { appState } from '#/platform/appState';
import { isLocalLine } from './betLines';
import { markGroupRead } from './leagueChatApi';
import { useGroupMessages } from './useGroupMessages';

const { myGroups } = queryKeys.groups;

/** Shows the league as read in the list at once, and takes that back when it fails. */
export async function markLeagueRead(client: QueryClient, id: string, messageId: string) {
  const session = generationDeSession();
  const show = (read: Pick<Group, 'unreadCount' | 'lastReadAt'>) =>
    patchQuery<Group[]>(client, myGroups, (rows) => rows.map((one) => (one.id === id ? { ...one, ...read } : one)));
  const undo = await patchCaches(client, [myGroups], () =>
    show({ unreadCount: 0, lastReadAt: new Date().toISOString() }),
  );
  if (sessionToujours(session)) await follow(markGroupRead(id, { messageId }), { done: show, failed: undo });
}

/** The newest message that the server knows. One that failed must not keep the chat unread for good. */
export const lastStoredId = (messages: readonly Message[] = []) =>
  messages.findLast((message) => !isLocalLine(message) && !isLocalCopy(message))?.id;

export function useMarkGroupAsRead(groupId: string) {
  const client = useQueryClient();
  const isActive = useSyncExternalStore(appState.subscribe, appState.current) === 'active';
  const isShown = useAuPremierPlan() && isActive;
  const messageId = lastStoredId(useGroupMessages(groupId).data?.messages);

  useEffect(() => {
    if (isShown && messageId) markLeagueRead(client, groupId, messageId).catch(() => {});
  }, [client, groupId, messageId, isShown]);
}
