import { useSession } from '#/core/session/SessionContext';
import { findsNewcomer } from '#/core/write/newcomers';
import type { Conversation } from '#/features/chat/conversations/conversation';
import { conversationsQuery } from '#/features/chat/conversations/conversationQueries';
import { getConversations } from '#/features/chat/conversations/conversationsApi';
import type { Message } from '#/features/chat/messages/message';
import type { Reply } from '#/features/status/statusMutations';

/** A reply whose answer is lost is the last message of the chat with the author, if it was sent. */
export function useReplyLookUp(authorId: string) {
  const myId = useSession().user?.id;
  const lastOf = (chats: readonly Conversation[]) =>
    chats
      .filter(({ participants }) => participants.some(({ id }) => id === authorId))
      .flatMap(({ lastMessage }) => lastMessage ?? []);
  // The server may give the words alone.
  const isIt = (message: Message, { statusId, content }: Reply) =>
    (message.senderId || myId) === myId && message.content === content && (message.statusId ?? statusId) === statusId;
  return findsNewcomer({
    // Without an id only other words tell the last message from the one before.
    seen: (client, reply: Reply) => {
      const chats = client.getQueryData(conversationsQuery.queryKey);
      return chats && !lastOf(chats).some((message) => isIt(message, reply)) ? [] : undefined;
    },
    read: async () => lastOf(await getConversations()),
    isIt,
  });
}
