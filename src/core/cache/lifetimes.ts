const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;

/** How long the answers of each family count as fresh. */
export const QUERY_STALE_TIMES = {
  userProfile: 10 * MINUTE,
  achievements: 10 * MINUTE,
  settings: 15 * MINUTE,
  categories: 30 * MINUTE,
  legalPages: HOUR,
  events: 5 * MINUTE,
  eventDetail: 3 * MINUTE,
  leaderboard: 10 * MINUTE,
  friends: 5 * MINUTE,
  missions: 10 * MINUTE,
  groups: 5 * MINUTE,
  predictions: 5 * MINUTE,
  shop: 15 * MINUTE,
  sonicStickers: 5 * MINUTE,
  xp: 5 * MINUTE,
  referral: 10 * MINUTE,
  h2h: 5 * MINUTE,
  notifications: MINUTE,
  wallet: 2 * MINUTE,
  bets: 2 * MINUTE,
  odds: 30 * SECOND,
  challenges: MINUTE,
  activityFeed: 2 * MINUTE,
  snapshots: MINUTE,
  conversations: 30 * SECOND,
  conversationDetail: 5 * MINUTE,
  conversationMessages: 5 * MINUTE,
} as const;

/** How long an answer that no screen uses is kept. */
export const QUERY_GC_TIMES = {
  critical: HOUR,
  standard: 30 * MINUTE,
  transient: 10 * MINUTE,
} as const;
