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
import { useDirectMutation } from './useDirectMutation';

type Id = string | undefined;

export const useDeleteDM = (conversationId: Id) => useDirectMutation(conversationId, deleteDM);
export const useHideDM = (conversationId: Id) => useDirectMutation(conversationId, hideDM);
export const useToggleStarMessage = (conversationId: Id) => useDirectMutation(conversationId, toggleStar);
export const useTranscribeMessage = (conversationId: Id) => useDirectMutation(conversationId, transcribe);
export const usePinDMMessage = (conversationId: Id) => useDirectMutation<string, void>(conversationId, pin);

export const useUnpinDMMessage = (conversationId: Id) =>
  useDirectMutation<void, void>(conversationId, (client, id) => pin(client, id, null));

export function useToggleDMReaction(conversationId: Id) {
  const memberId = useSession().user?.id;
  return useDirectMutation(conversationId, (client, id, input: ReactionInput) =>
    toggleReaction(client, id, input, memberId),
  );
}

export function useMarkRead(conversationId: Id) {
  const client = useQueryClient();
  return () => {
    if (conversationId) markRead(client, conversationId);
  };
}
