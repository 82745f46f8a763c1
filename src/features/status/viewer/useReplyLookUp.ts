import { findsNewcomer } from '#/core/write/newcomers';
import { useUserId } from '#/features/auth/useAuth';
import type { Conversation } from '#/features/chat/conversations/conversation';
import { conversationsQuery } from '#/features/chat/conversations/conversationQueries';
import { getConversations } from '#/features/chat/conversations/conversationsApi';
import type { Reply } from '#/features/status/statusMutations';

/** A reply whose answer is lost is the last message of the chat with the author, if it was sent. */
export function useReplyLookUp(authorId: string) {
  const myId = useUserId();
  const lastOf = (chats: readonly Conversation[]) =>
    chats
      .filter(({ participants }) => participants.some(({ id }) => id === authorId))
      .flatMap(({ lastMessage }) => lastMessage ?? []);
  return findsNewcomer({
    seen: (client, _reply: Reply) => {
      const chats = client.getQueryData(conversationsQuery.queryKey);
      return chats && lastOf(chats);
    },
    read: async () => lastOf(await getConversations()),
    isIt: (message, { statusId, content }) =>
      message.senderId === myId && message.content === content && (message.statusId ?? statusId) === statusId,
  });
}
