import type { Onglet, SocialIntent } from '#/core/navigation/tabRequests';

/** A screen whose parameter is the first id found under one of the given names. */
interface ByIdRoute {
  screen: string;
  parameter: string;
  ids: readonly string[];
}

interface Row {
  types: readonly string[];
  /** The first one whose id came along is opened. */
  byId?: readonly ByIdRoute[];
  /** Opened when no id came along. */
  otherwise: { screen: string } | { tab: Onglet; intent?: SocialIntent };
}

const byId = (screen: string, parameter: string, ...ids: string[]): ByIdRoute => ({ screen, parameter, ids });

const event = byId('EventDetail', 'eventId', 'eventId', 'event.id');
const eventOrId = byId('EventDetail', 'eventId', 'eventId', 'id', 'event.id');
const bet = byId('BetDetail', 'betId', 'betId', 'bet.id');
const klash = byId('WallBetDetail', 'wallBetId', 'wallBetId', 'wallBet.id');
const league = byId('GroupDetailScreen', 'groupId', 'groupId', 'id', 'group.id');

const home = { tab: 'Home' } as const;
const social = { tab: 'Social' } as const;
const leagues = { tab: 'Social', intent: 'ligues' } as const;

export const ROWS: readonly Row[] = [
  {
    types: [
      'BET_WON',
      'BET_LOST',
      'BET_WON_P2P',
      'BET_WON_POOL',
      'BET_MATCHED',
      'BET_MATCHED_P2P',
      'BET_QUEUE_MATCHED',
      'BET_MATCHED_AGGREGATED',
      'BET_MATCHED_CASCADE',
      'BET_PARTIALLY_MATCHED',
      'BET_QUEUED',
      'BET_CAPPED',
      'BET_REDIRECTED_POOL',
      'BET_REFUNDED',
    ],
    byId: [bet, event],
    otherwise: { screen: 'MyBets' },
  },
  {
    types: ['BET_POOLED', 'BET_POOL_REFUNDED'],
    byId: [byId('BetDetail', 'betId', 'betId', 'id', 'bet.id'), event],
    otherwise: { screen: 'MyBets' },
  },
  {
    types: [
      'WALL_BET_MATCHED',
      'WALL_BET_DORMANT',
      'WALL_PROPOSAL_RECEIVED',
      'WALL_PROPOSAL_DECLINED',
      'WALL_BET_COMMENTED',
    ],
    byId: [klash, event],
    otherwise: home,
  },
  {
    types: [
      'REMINDER',
      'EVENT_STARTING_SOON',
      'EVENT_RESOLVED',
      'EVENT_NEW_FAVORITE',
      'EVENT_POPULAR',
      'EVENT_CLOSING_SOON',
    ],
    byId: [eventOrId],
    otherwise: home,
  },
  {
    types: ['FEED_POST_LIKED', 'FEED_POST_COMMENTED', 'FEED_POST_REPOSTED'],
    byId: [byId('PostDetail', 'postId', 'postId', 'id', 'post.id')],
    otherwise: social,
  },
  { types: ['FRIEND_REQUEST', 'FRIEND_ACCEPTED'], otherwise: { screen: 'NotificationsScreen' } },
  {
    types: ['CHALLENGE', 'CHALLENGE_RECEIVED', 'CHALLENGE_ACCEPTED', 'CHALLENGE_DECLINED', 'CHALLENGE_EXPIRED'],
    byId: [byId('ChallengeDetailScreen', 'challengeId', 'challengeId', 'challenge.id')],
    otherwise: social,
  },
  {
    types: ['NEW_FOLLOWER'],
    byId: [byId('FriendProfileScreen', 'friendId', 'actorId', 'followerId', 'fromUserId', 'userId', 'user.id')],
    otherwise: social,
  },
  { types: ['FRIEND_BET_PLACED'], byId: [eventOrId], otherwise: social },
  { types: ['RANKING_OVERTAKEN'], otherwise: { tab: 'Classement' } },
  { types: ['GROUP_BET_PLACED'], byId: [event, league], otherwise: leagues },
  { types: ['GROUP_MEMBER_WON'], byId: [league], otherwise: leagues },
  {
    types: ['GROUP_INVITE', 'GROUP_INVITATION'],
    byId: [byId('GroupInvitationsScreen', 'invitationId', 'invitationId', 'invitation.id')],
    otherwise: { screen: 'GroupInvitationsScreen' },
  },
  {
    types: ['GROUP_MESSAGE'],
    byId: [byId('GroupChatScreen', 'groupId', 'groupId', 'group.id')],
    otherwise: leagues,
  },
  { types: ['DIRECT_MESSAGE', 'NEW_MESSAGE', 'STATUS_RESHARED'], otherwise: social },
  {
    types: ['ACHIEVEMENT', 'ACHIEVEMENT_UNLOCKED', 'ACHIEVEMENT_NEAR'],
    byId: [byId('AchievementsScreen', 'succesId', 'achievementId')],
    otherwise: { screen: 'AchievementsScreen' },
  },
  {
    types: ['MISSION_DAILY_AVAILABLE', 'MISSION_ALMOST_DONE', 'MISSION_COMPLETED'],
    otherwise: { screen: 'Missions' },
  },
  { types: ['PREDICTION_TIER_PROMOTED'], otherwise: { screen: 'PredictionTiers' } },
  { types: ['STREAK_DANGER', 'LEVEL_UP', 'LEVEL_UP_NEAR'], otherwise: { screen: 'XPScreen' } },
  {
    types: [
      'PREDICTION_CORRECT_NUDGE',
      'PREDICTION_STREAK_NUDGE',
      'PREDICTION_BADGE_NUDGE',
      'PREDICTION_WEEKLY_SUMMARY',
    ],
    otherwise: { screen: 'PredictionHistory' },
  },
  { types: ['SHOP_ITEM_UNLOCKED', 'SHOP_NEW_ITEM', 'SHOP_LIMITED_ENDING'], otherwise: { screen: 'ShopScreen' } },
  {
    types: [
      'REENGAGEMENT_2D',
      'REENGAGEMENT_5D',
      'REENGAGEMENT_7D',
      'REENGAGEMENT_30D',
      'ADMIN_BROADCAST',
      'WELCOME',
      'SYSTEM',
    ],
    otherwise: home,
  },
  { types: ['REENGAGEMENT_14D_BONUS'], otherwise: { tab: 'Wallet' } },
];

/** Types that a later server may send: what came along says where to go. */
export const UNKNOWN_TYPE: Omit<Row, 'types'> = {
  byId: [
    klash,
    bet,
    event,
    byId('PostDetail', 'postId', 'postId', 'post.id'),
    byId('GroupDetailScreen', 'groupId', 'groupId', 'group.id'),
  ],
  otherwise: home,
};
