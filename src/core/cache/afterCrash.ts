import type { QueryKey } from '@tanstack/react-query';
import { persister } from './persistence';
import { queryClient } from './queryClient';

/** A drawing crashed, perhaps on a malformed answer: saved, that would bring the crash back at every start. */
export function distrustCache() {
  persister.hold(true);
  void persister.removeClient();
}

/** Nobody would fetch these again: the member with their balance, and a chat's live list with its unsent messages. */
const isIrreplaceable = (key: QueryKey) =>
  key[0] === 'user' || key[0] === 'auth' || (key.length === 3 && key[2] === 'messages');

/** The member tries again: everything is asked of the server anew. */
export function startCacheOver() {
  void queryClient.resetQueries({ predicate: ({ queryKey }) => !isIrreplaceable(queryKey) });
  persister.hold(false);
}
