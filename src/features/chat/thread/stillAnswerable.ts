import { isAnswerable, type Message } from '#/features/chat/messages/message';

/** The answered message as it is now. A chat that was left for a while has let go of its older pages: that deletes nothing. */
export function stillAnswerable(messages: readonly Message[], answered: Message): Message | undefined {
  const now = messages.find(({ id }) => id === answered.id);
  const [oldest] = messages;
  if (!now) return !oldest || Date.parse(answered.createdAt) < Date.parse(oldest.createdAt) ? answered : undefined;
  return isAnswerable(now) ? now : undefined;
}
