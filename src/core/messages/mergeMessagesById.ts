import { copyBehind, isLocalCopy, type MessageBase, sortMessagesByCreatedAt } from './message';

/** Adds what the server sent to what is known, each message once; it takes the place of its local copy. */
export function mergeMessagesById<M extends MessageBase>(existing: M[], incoming: readonly M[]): M[] {
  if (incoming.length === 0) return existing;
  const known = new Set(existing.map(({ id }) => id));
  const copies = new Set(existing.filter(isLocalCopy));
  const added: M[] = [];
  for (const message of incoming) {
    if (known.has(message.id)) continue;
    const copy = copies.size > 0 && copyBehind([...copies], message);
    if (copy) copies.delete(copy);
    added.push(message);
    known.add(message.id);
  }
  const left = existing.filter((one) => !isLocalCopy(one) || copies.has(one));
  return sortMessagesByCreatedAt([...left, ...added]);
}
