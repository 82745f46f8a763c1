import type { Conversation } from '#/features/chat/conversations/conversation';
import type { Group } from '#/features/leagues/group';

export interface DiscussionFriend {
  id: string;
  username: string;
  isOnline: boolean | undefined;
  avatarUrl: string | null;
  avatarBlurhash: string | null;
}

export type DiscussionItem = { key: string; sortKey: number } & (
  | { type: 'dm'; conversation: Conversation; friend: DiscussionFriend }
  | { type: 'group'; group: Group }
);

export type DisplayedItem = DiscussionItem | { type: 'section'; key: string; section: 'epinglees' | 'toutes' };

export const DISCUSSION_FILTERS = ['toutes', 'nonLus', 'ligues', 'masquees'] as const;
export type DiscussionFilter = (typeof DISCUSSION_FILTERS)[number];

const timeOf = ({ lastMessage, updatedAt }: Conversation | Group) =>
  Date.parse(lastMessage?.createdAt ?? updatedAt ?? '') || 0;

const unreadOf = (item: DiscussionItem) =>
  Math.max(0, (item.type === 'dm' ? item.conversation : item.group).unreadCount ?? 0);

function directItem(conversation: Conversation, currentUserId: string): DiscussionItem[] {
  const other = conversation.participants.find(({ id }) => id !== currentUserId);
  if (!other) return [];
  const { id, username, isOnline, avatarUrl = null, avatarBlurhash = null } = other;
  const friend = { id, username, isOnline, avatarUrl, avatarBlurhash };
  return [{ type: 'dm', key: `dm-${conversation.id}`, sortKey: timeOf(conversation), conversation, friend }];
}

const leagueItem = (group: Group): DiscussionItem => ({
  type: 'group',
  key: `group-${group.id}`,
  sortKey: timeOf(group),
  group,
});

/** Direct and league chats in one list, the latest first. */
export function buildDiscussionList(
  conversations: Conversation[] | undefined,
  groups: Group[] | undefined,
  currentUserId: string,
) {
  const items = [
    ...(conversations ?? []).flatMap((one) => directItem(one, currentUserId)),
    ...(groups ?? []).map(leagueItem),
  ];
  items.sort((a, b) => b.sortKey - a.sortKey || a.key.localeCompare(b.key));
  return { items, unreadTotal: items.reduce((total, item) => total + unreadOf(item), 0) };
}

export const estEpinglee = (item: DiscussionItem) => item.type === 'dm' && item.conversation.isPinned === true;

export const estNonLue = (item: DiscussionItem) => unreadOf(item) > 0;

const titled = (section: 'epinglees' | 'toutes', items: DiscussionItem[]): DisplayedItem[] =>
  items.length > 0 ? [{ type: 'section', key: `section-${section}`, section }, ...items] : [];

export function enSections(items: DiscussionItem[]): DisplayedItem[] {
  const pinned = items.filter(estEpinglee);
  if (pinned.length === 0) return items;
  const others = items.filter((item) => !estEpinglee(item));
  return [...titled('epinglees', pinned), ...titled('toutes', others)];
}

export function appliquerFiltreDiscussions(
  items: DiscussionItem[],
  hidden: DiscussionItem[],
  filtre: DiscussionFilter,
) {
  if (filtre === 'nonLus') return items.filter(estNonLue);
  if (filtre === 'ligues') return items.filter(({ type }) => type === 'group');
  return filtre === 'masquees' ? hidden : items;
}

export function filterDiscussions(items: DiscussionItem[], query: string) {
  const sought = query.trim().toLowerCase();
  if (!sought) return items;
  return items.filter((item) =>
    (item.type === 'dm' ? item.friend.username : item.group.name)?.toLowerCase().includes(sought),
  );
}

interface Facts {
  chargement: boolean;
  panne: boolean;
  recherche: string;
  filtre: DiscussionFilter;
}

/** Why the list is empty. */
export function absenceDiscussions({ chargement, panne, recherche, filtre }: Facts) {
  if (chargement) return 'chargement';
  if (panne) return 'panne';
  if (recherche) return 'recherche';
  return filtre === 'toutes' ? 'aucune' : 'filtre';
}
