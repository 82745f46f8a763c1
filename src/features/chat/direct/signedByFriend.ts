import type { Message } from '#/features/chat/messages/message';

const copies = new WeakMap<Message, Message>();

/** Between two members the server may leave out who wrote a message. A copy is made once, for its row to last. */
export const signedByFriend = (messages: readonly Message[], friendId: string, username: string) =>
  messages.map((message) => {
    if (!username || message.senderId !== friendId || message.sender?.username || message.senderUsername)
      return message;
    const known = copies.get(message);
    if (known?.senderUsername === username) return known;
    const copy = { ...message, senderUsername: username };
    copies.set(message, copy);
    return copy;
  });
