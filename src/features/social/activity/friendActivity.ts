import type { TFunction } from 'i18next';
import { textOf } from '#/core/api/servedRows';
import type { MemberCard } from '#/features/members/member';

/** Keeps the results of friends' bets out of their activity. */
export const ACTIVITE_SANS_RESULTAT_DES_AMIS: boolean = true;

export interface ServedActivity {
  id: string;
  type: string;
  userId: string;
  username: string;
  avatarUrl?: string;
  eventId?: string;
  eventTitle?: string;
  amount?: number;
  /** Who may see the stake. */
  audience?: string | null;
  achievementId?: string;
  achievementName?: string;
  createdAt: string;
}

const ACTIONS = {
  win: 'social.activityBetWon',
  bet: 'social.activityBetPlaced',
  achievement: 'social.activityAchievement',
  challenge_sent: 'social.activityChallengeSent',
  challenge_accepted: 'social.activityChallengeAccepted',
} as const;

/** Something that a friend did. */
export interface FriendActivity {
  id: string;
  type: keyof typeof ACTIONS;
  user: MemberCard;
  event?: { id: string; title: string; category: string };
  /** In hundredths of a ZUV. */
  amount?: number;
  achievement?: { name: string; description: string };
  reactions: number;
  comments: number;
  timestamp: string;
  hasReacted: boolean;
}

const TYPES = new Map<string, FriendActivity['type']>([
  ['BET_WON', 'win'],
  ['ACHIEVEMENT_UNLOCKED', 'achievement'],
  ['CHALLENGE_SENT', 'challenge_sent'],
  ['CHALLENGE_ACCEPTED', 'challenge_accepted'],
]);

const miseVisible = (audience: ServedActivity['audience']) => ['PUBLIC', 'FRIENDS'].includes(audience ?? 'PUBLIC');

const mapActivityItem = (item: ServedActivity): FriendActivity => ({
  id: item.id,
  type: TYPES.get(item.type) ?? 'bet',
  user: { id: item.userId, username: item.username, avatar: item.avatarUrl },
  event: item.eventId ? { id: item.eventId, title: textOf(item.eventTitle) ?? '', category: '' } : undefined,
  amount: item.type === 'BET_PLACED' && miseVisible(item.audience) ? item.amount : undefined,
  achievement: item.achievementId ? { name: textOf(item.achievementName) ?? '', description: '' } : undefined,
  reactions: 0,
  comments: 0,
  timestamp: item.createdAt,
  hasReacted: false,
});

export const activitesAffichees = (items: readonly ServedActivity[], hidesResults = ACTIVITE_SANS_RESULTAT_DES_AMIS) =>
  items.filter(({ type }) => !hidesResults || (type !== 'BET_WON' && type !== 'BET_LOST')).map(mapActivityItem);

export const actionDActivite = ({ type }: FriendActivity, t: TFunction) => t(ACTIONS[type]);

export const objetDActivite = ({ event, achievement }: FriendActivity) => event?.title || achievement?.name || '';
