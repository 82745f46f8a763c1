import { isLocalCopy, type MessageBase, sortMessagesByCreatedAt } from './message';

const isSameMessage = (a: MessageBase, b: MessageBase) =>
  a.senderId === b.senderId && a.content === b.content && (a.type ?? 'TEXT') === (b.type ?? 'TEXT');

/** Adds what the server sent to what is known, each message once; it takes the place of its local copy. */
export function mergeMessagesById<M extends MessageBase>(existing: M[], incoming: readonly M[]): M[] {
  if (incoming.length === 0) return existing;
  const merged = [...existing];
  const known = new Set(existing.map(({ id }) => id));
  let localCopies = existing.filter(isLocalCopy).length;
  for (const message of incoming) {
    if (known.has(message.id)) continue;
    const copy = localCopies ? merged.findIndex((other) => isLocalCopy(other) && isSameMessage(other, message)) : -1;
    if (copy >= 0) {
      merged.splice(copy, 1);
      localCopies -= 1;
    }
    merged.push(message);
    known.add(message.id);
  }
  return sortMessagesByCreatedAt(merged);
}
