import type { QueryClient } from '@tanstack/react-query';
import { queryKeys } from '#/core/cache/queryKeys';
import { useCachedQuery } from '#/core/cache/useCachedQuery';

/** Whom the member has followed (true) or unfollowed (false) in this session. It wins over lists fetched before. */
export type JournalDesSuivis = ReadonlyMap<string, boolean>;

export const JOURNAL_VIDE: JournalDesSuivis = new Map();

const KEY = queryKeys.follow.journal;

export function noterGeste(journal: JournalDesSuivis | undefined, id: string, gesture: boolean | undefined) {
  const before = journal ?? JOURNAL_VIDE;
  if (before.get(id) === gesture) return before;
  const after = new Map(before);
  if (gesture === undefined) after.delete(id);
  else after.set(id, gesture);
  return after;
}

export const suivisDuJournal = (journal = JOURNAL_VIDE): ReadonlySet<string> =>
  new Set([...journal].filter(([, isFollowed]) => isFollowed).map(([id]) => id));

export const suiviAffiche = ({ id, isFollowing }: { id: string; isFollowing?: boolean }, journal: JournalDesSuivis) =>
  journal.get(id) ?? isFollowing ?? false;

export const useJournalDesSuivis = () => useCachedQuery<JournalDesSuivis>(KEY) ?? JOURNAL_VIDE;

/** Answers the gesture that this one replaces. */
export function writeGesture(client: QueryClient, id: string, gesture: boolean | undefined) {
  // No query observes the journal: the cache would drop it after a while.
  client.setQueryDefaults(KEY, { gcTime: Number.POSITIVE_INFINITY });
  const journal = client.getQueryData<JournalDesSuivis>(KEY);
  client.setQueryData<JournalDesSuivis>(KEY, noterGeste(journal, id, gesture));
  return journal?.get(id);
}
