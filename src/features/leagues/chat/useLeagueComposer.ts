import { useQueryClient } from '@tanstack/react-query';
import { useAuth } from '#/features/auth/useAuth';
import { useFailedMessageActions } from '#/features/chat/messages/failedMessages';
import type { Message } from '#/features/chat/messages/message';
import { sendingInputs } from '#/features/chat/thread/threadInputs';
import { useFileSending } from '#/features/chat/thread/useFileSending';
import { groupHistory } from './groupThreads';
import { useSendGroupImage, useSendGroupMessage, useSendGroupVoiceMessage } from './useGroupSending';

/** All that is sent into a league's chat, and what is done with what failed. */
export function useLeagueComposer(groupId: string) {
  const client = useQueryClient();
  const { user } = useAuth();
  const { mutate: send, mutateAsync: publish } = useSendGroupMessage(groupId, user?.id, user?.username);
  const files = useFileSending(groupId, useSendGroupImage(groupId), useSendGroupVoiceMessage(groupId));
  const { renvoyer, abandonner } = useFailedMessageActions('group', groupId, (text) => send(text));

  return {
    publish,
    shareEvent: (eventId: string) => send({ type: 'EVENT_SHARE', content: '', eventId }),
    recorder: files.controller,
    inputs: {
      ...files.inputs,
      ...sendingInputs(send),
      onRetryMessage: async (message: Message) => {
        if (await groupHistory.checkNotStored(client, groupId, message.id)) renvoyer(message);
      },
      onDiscardMessage: abandonner,
    },
  };
}
