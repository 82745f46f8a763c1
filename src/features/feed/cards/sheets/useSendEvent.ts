import type { QueryClient } from '@tanstack/react-query';
import { useTranslation } from 'react-i18next';
import { invalidate, invalidateExactly } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import { instantDe } from '#/core/format/dates';
import { toast } from '#/core/toast';
import { useWrite } from '#/core/write/useWrite';
import { useUserId } from '#/features/auth/useAuth';
import { getConversationMessages, sendDirectMessage } from '#/features/chat/conversations/conversationsApi';
import { getGroupMessages, sendGroupMessage } from '#/features/leagues/chat/leagueChatApi';
import type { PickerTarget } from './pickerTargets';

interface Sending {
  target: PickerTarget;
  eventId: string;
}

const REQUESTS = {
  dm: { send: sendDirectMessage, read: getConversationMessages, keys: queryKeys.conversations },
  group: { send: sendGroupMessage, read: getGroupMessages, keys: queryKeys.groups },
};

function refreshChat(client: QueryClient, { type, targetId }: PickerTarget) {
  // The key of the list of conversations is also the beginning of every chat's messages.
  invalidateExactly(client, type === 'dm' ? queryKeys.conversations.all : queryKeys.groups.myGroups);
  invalidate(client, REQUESTS[type].keys.messagesInfinite(targetId));
}

/** Sends an event to one of the member's chats. */
export function useSendEvent() {
  const { t } = useTranslation();
  const memberId = useUserId();
  return useWrite({
    mutationFn: ({ target: { type, targetId }, eventId }: Sending) =>
      REQUESTS[type].send(targetId, '', { type: 'EVENT_SHARE', eventId, silent: true }),
    lookUp: async ({ target: { type, targetId, sortAt }, eventId }) => {
      const { messages } = await REQUESTS[type].read(targetId);
      // An older one was sent before the last message that the list knew.
      const answer = messages.find(
        (message) =>
          message.senderId === memberId &&
          (message.eventId ?? message.event?.id) === eventId &&
          (instantDe(message.createdAt) ?? 0) > sortAt,
      );
      return answer ? { answer } : null;
    },
    onSuccess: (_message, { target }, _context, { client }) => {
      refreshChat(client, target);
      toast.success(t('social.conversationPicker.sendSuccess', { name: target.name }));
    },
    onError: (_failure, { target }, _context, { client }) => refreshChat(client, target),
    refusal: () => t('social.conversationPicker.sendError'),
  });
}
