import { useQueryClient } from '@tanstack/react-query';
import { useTypingEmitter } from '#/features/chat/live/typing';
import { useFailedMessageActions } from '#/features/chat/messages/failedMessages';
import { checkNotStored } from '#/features/chat/messages/history';
import type { Message } from '#/features/chat/messages/message';
import { useSendDM } from '#/features/chat/messages/useSending';
import { sendingInputs } from '#/features/chat/thread/threadInputs';

/** The messages of a direct chat that show at once, and what is done with those that failed. */
export function useTextSending(conversationId: string | undefined, memberId: string | undefined) {
  const client = useQueryClient();
  const { mutate: send } = useSendDM(conversationId, memberId);
  const { renvoyer, abandonner } = useFailedMessageActions('dm', conversationId, (text) => send(text));
  return {
    send,
    inputs: {
      onTypingChange: useTypingEmitter(conversationId),
      ...sendingInputs(send),
      onRetryMessage: async (message: Message) => {
        if (conversationId && (await checkNotStored(client, conversationId, message.id))) renvoyer(message);
      },
      onDiscardMessage: abandonner,
    },
  };
}
