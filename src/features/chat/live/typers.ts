/** How long somebody is shown as typing after the last sign of it. */
export const DUREE_FRAPPE_MS = 3000;

type Timers = Map<string, ReturnType<typeof setTimeout>>;

/** Keeps who is typing where, in the order in which they began, and tells each change. */
export function createTypers(tell: (conversationId: string, userIds: string[]) => void) {
  const byConversation = new Map<string, Timers>();

  function clearTyper(conversationId: string, userId: string) {
    const timers = byConversation.get(conversationId);
    if (!timers?.has(userId)) return;
    clearTimeout(timers.get(userId));
    timers.delete(userId);
    tell(conversationId, [...timers.keys()]);
  }

  function addTyper(conversationId: string, userId: string) {
    const timers: Timers = byConversation.get(conversationId) ?? new Map();
    byConversation.set(conversationId, timers);
    clearTimeout(timers.get(userId));
    timers.set(
      userId,
      setTimeout(() => clearTyper(conversationId, userId), DUREE_FRAPPE_MS),
    );
    tell(conversationId, [...timers.keys()]);
  }

  function clearAll() {
    for (const [conversationId, timers] of byConversation) {
      for (const userId of [...timers.keys()]) clearTyper(conversationId, userId);
    }
  }

  return { addTyper, clearTyper, clearAll };
}
