import { useUserId } from '#/features/auth/useAuth';
import { getConversations } from '#/features/chat/conversations/conversationsApi';
import { madeThen } from '#/features/status/statusMutations';

/** A reply whose answer is lost is the last message of the chat with the author, if it was sent. */
export function useReplyLookUp(authorId: string) {
  const myId = useUserId();
  return async ({ statusId, content }: { statusId: string; content: string }, _client: unknown, since: number) => {
    const chats = (await getConversations()).filter(({ participants }) =>
      participants.some(({ id }) => id === authorId),
    );
    const last = chats.flatMap(({ lastMessage }) => lastMessage ?? []);
    return madeThen(
      // The same words may have gone to an earlier status.
      last.filter(
        (message) =>
          message.senderId === myId && message.content === content && (message.statusId ?? statusId) === statusId,
      ),
      since,
    );
  };
}
