import { instantDe } from '#/core/format/dates';
import { getInitiale } from '#/design/images/memberColors';
import type { Conversation } from '#/features/chat/conversations/conversation';
import type { Group } from '#/features/leagues/group';

export interface PickerTarget {
  key: string;
  type: 'dm' | 'group';
  targetId: string;
  name: string;
  /** Whose picture it is, in a direct chat. */
  memberId?: string;
  avatarUrl: string | null;
  avatarBlurhash: string | null;
  fallbackChar: string;
  fallbackEmoji?: boolean;
  sortAt: number;
}

const toTime = (iso?: string | null) => instantDe(iso) ?? 0;

function directTarget({ id, participants, lastMessage, updatedAt }: Conversation, memberId: string): PickerTarget[] {
  const other = participants.find((participant) => participant.id !== memberId);
  if (!other) return [];
  return [
    {
      key: `dm-${id}`,
      type: 'dm',
      targetId: id,
      name: other.username,
      memberId: other.id,
      avatarUrl: other.avatarUrl ?? null,
      avatarBlurhash: other.avatarBlurhash ?? null,
      fallbackChar: getInitiale(other.username),
      sortAt: toTime(lastMessage?.createdAt ?? updatedAt),
    },
  ];
}

const leagueTarget = (league: Group): PickerTarget => ({
  key: `group-${league.id}`,
  type: 'group',
  targetId: league.id,
  name: league.name,
  avatarUrl: league.avatarUrl ?? league.coverUrl ?? null,
  avatarBlurhash: league.avatarBlurhash ?? null,
  fallbackChar: league.emoji || getInitiale(league.name),
  fallbackEmoji: Boolean(league.emoji),
  sortAt: toTime(league.lastMessage?.createdAt ?? league.updatedAt),
});

export const chatTargets = (conversations: readonly Conversation[], leagues: readonly Group[], memberId: string) => [
  ...conversations.flatMap((one) => directTarget(one, memberId)),
  ...leagues.map(leagueTarget),
];

/** The member's chats, the liveliest first. */
export const pickerTargets = (conversations: readonly Conversation[], leagues: readonly Group[], memberId: string) =>
  chatTargets(conversations, leagues, memberId).sort(
    (one, other) => other.sortAt - one.sortAt || one.key.localeCompare(other.key),
  );
