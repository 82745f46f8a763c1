import type { QueryClient } from '@tanstack/react-query';
import { invalidate } from '#/core/cache/invalidate';
import { patchCaches } from '#/core/cache/optimistic';
import { queryKeys } from '#/core/cache/queryKeys';
import { removeChatMessage } from '#/core/messages/patchers';
import { useSession } from '#/core/session/SessionContext';
import { follow, type ReactionInput, reactionToggler, starToggler } from '#/features/chat/messages/messageActions';
import { useChatMutation } from '#/features/chat/messages/useChatMutation';
import { groupThreads } from './groupThreads';
import * as api from './leagueChatApi';

const toggleReaction = reactionToggler(groupThreads, api.toggleGroupReaction);

const toggleStar = starToggler(groupThreads, 'group', api.toggleGroupStarMessage);

async function deleteMessage(client: QueryClient, id: string, messageId: string) {
  const keys = groupThreads.keys(id);
  const held = groupThreads.readLive(client, id).find((one) => one.id === messageId);
  const undo = await patchCaches(client, [keys[0]], () => removeChatMessage(client, ...keys, messageId));
  return follow(api.deleteGroupMessage(id, messageId), {
    failed: () => {
      undo();
      // The live list is never fetched, and may have grown meanwhile: the one message is put back.
      if (held) groupThreads.writeLive(client, id, (live) => [...live, held]);
    },
  });
}

const refreshing = (client: QueryClient, id: string, request: Promise<void>) =>
  follow(request, { done: () => invalidate(client, queryKeys.groups.detail(id)) });

export const useDeleteGroupMessage = (groupId: string) => useChatMutation(groupId, deleteMessage);

export const useToggleGroupStarMessage = (groupId: string) => useChatMutation(groupId, toggleStar);

export function useToggleGroupReaction(groupId: string) {
  const memberId = useSession().user?.id;
  return useChatMutation(groupId, (client, id, input: ReactionInput) => toggleReaction(client, id, input, memberId));
}

export const usePinGroupMessage = (groupId: string) =>
  useChatMutation(groupId, (client, id, messageId: string) =>
    refreshing(client, id, api.pinGroupMessage(id, messageId)),
  );

export const useUnpinGroupMessage = (groupId: string) =>
  useChatMutation<void, void>(groupId, (client, id) => refreshing(client, id, api.unpinGroupMessage(id)));
