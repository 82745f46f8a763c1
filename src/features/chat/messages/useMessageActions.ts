import { useQueryClient } from '@tanstack/react-query';
import { useSession } from '#/core/session/SessionContext';
import {
  deleteDM,
  hideDM,
  markRead,
  pin,
  type ReactionInput,
  toggleReaction,
  toggleStar,
  transcribe,
} from './messageActions';
import { useChatMutation } from './useChatMutation';

type Id = string | undefined;

export const useDeleteDM = (conversationId: Id) => useChatMutation(conversationId, deleteDM);
export const useHideDM = (conversationId: Id) => useChatMutation(conversationId, hideDM);
export const useToggleStarMessage = (conversationId: Id) => useChatMutation(conversationId, toggleStar);
export const useTranscribeMessage = (conversationId: Id) => useChatMutation(conversationId, transcribe);
export const usePinDMMessage = (conversationId: Id) => useChatMutation<string, void>(conversationId, pin);

export const useUnpinDMMessage = (conversationId: Id) =>
  useChatMutation<void, void>(conversationId, (client, id) => pin(client, id, null));

export function useToggleDMReaction(conversationId: Id) {
  const memberId = useSession().user?.id;
  return useChatMutation(conversationId, (client, id, input: ReactionInput) =>
    toggleReaction(client, id, input, memberId),
  );
}

export function useMarkRead(conversationId: Id) {
  const client = useQueryClient();
  return () => {
    if (conversationId) markRead(client, conversationId);
  };
}
