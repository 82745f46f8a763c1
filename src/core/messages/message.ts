import { isOptimisticId } from '#/core/optimisticId';

/** What every chat message has, whichever chat it belongs to. */
export interface MessageBase {
  id: string;
  conversationId?: string;
  groupId?: string;
  senderId: string;
  /** Null once the message is deleted. */
  content: string | null;
  /** Absent for a plain text. */
  type?: string;
  /** The only order of a chat. */
  createdAt: string;
}

export interface MessagePage<M extends MessageBase = MessageBase> {
  messages: M[];
  /** Older messages exist. */
  hasMore: boolean;
  /** What to ask with for the next, older page. */
  nextCursor?: string | null;
}

/** A message that is shown before the server has confirmed it. */
export const isLocalCopy = ({ id }: MessageBase) => isOptimisticId(id);

/** Oldest first. Messages of the same instant keep their order, and one without a readable time comes last. */
export function sortMessagesByCreatedAt<M extends MessageBase>(messages: readonly M[]): M[] {
  const timed = messages.map((message, position) => {
    const time = Date.parse(message.createdAt);
    return { message, position, time: Number.isNaN(time) ? Number.MAX_VALUE : time };
  });
  return timed.sort((a, b) => a.time - b.time || a.position - b.position).map(({ message }) => message);
}
