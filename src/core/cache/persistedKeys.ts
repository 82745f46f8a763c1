import type { QueryKey } from '@tanstack/react-query';

type Rule = (key: QueryKey) => boolean;

const always: Rule = () => true;
const secondIs =
  (...words: string[]): Rule =>
  ([, second]) =>
    words.includes(second as string);
const secondIsNot =
  (...words: string[]): Rule =>
  ([, second]) =>
    !words.includes(second as string);

const isEventList: Rule = (key) => {
  if (key.length === 1) return true;
  if (key.length === 2) return secondIs('OPEN', 'POOL_PHASE', 'categories', 'resolved')(key);
  return secondIs('trending', 'infinite', 'accueil')(key);
};

const isHistory: Rule = (key) =>
  key[2] === 'messages' && (key.length === 3 || (key.length === 4 && key[3] === 'infinite'));

/** What may be saved on the device, by the first word of the key. Money, profile and settings never are. */
const rules = new Map<unknown, Rule>([
  ['leaderboard', always],
  ['feed', secondIsNot('bookmarks', 'post')],
  ['sonicStickers', secondIsNot('my', 'library')],
  ['predictions', secondIsNot('myList', 'myRank', 'me')],
  ['events', isEventList],
  ['shop', secondIs('items', 'featured')],
  ['levelRewards', always],
  ['xpLeaderboard', always],
  ['conversations', isHistory],
  ['groups', isHistory],
  ['social', secondIs('challenge')],
  ['notifications', secondIs('liste')],
]);

export const PERSIST_ALLOW_PREFIXES = [...rules.keys()] as string[];

export const shouldPersistKey: Rule = (key) => rules.get(key[0])?.(key) ?? false;

export const shouldPersistQueryKey = shouldPersistKey;

/** Chat histories: saved with their last messages only. */
export const isSensitiveQueryKey: Rule = (key) => (key[0] === 'conversations' || key[0] === 'groups') && isHistory(key);

/** Long lists of which only the top is worth keeping for the next start. */
export const isFirstPageOnlyKey: Rule = ([first, second]) => first === 'notifications' && second === 'liste';
