import { typeNormalise } from '#/features/notifications/pushData';
import type { IconName } from '#/ui/icon/names';

/** The first that fits counts. */
const ICONS: readonly [RegExp, IconName][] = [
  [/^BET_WON/, 'trophy-outline'],
  [/^BET_LOST$/, 'close'],
  [/REFUNDED$/, 'refresh'],
  [/^(BET_QUEUED|BET_POOLED|WALL_BET_DORMANT|EVENT_CLOSING_SOON)$/, 'time-outline'],
  [/^BET_.*MATCHED/, 'lightning'],
  [/^BET_/, 'swap-horizontal'],
  [/^(WALL_BET|FEED_POST)_COMMENTED$/, 'chatbubble-outline'],
  [/^(WALL_|CHALLENGE)/, 'sword'],
  [/^DISPUTE_/, 'scales-outline'],
  [/^EVENT_RESOLVED$/, 'checkmark'],
  [/^EVENT_/, 'calendar-outline'],
  [/^(NEW_FOLLOWER$|FRIEND_)/, 'person-add-outline'],
  [/^FEED_POST_LIKED$/, 'heart-outline'],
  [/^(FEED_POST_REPOSTED|STATUS_RESHARED)$/, 'repeat'],
  [/^GROUP_/, 'people-outline'],
  [/^STREAK_DANGER$/, 'fire-outline'],
  [/^LEVEL_UP$/, 'star-outline'],
  [/^MISSION_/, 'flag-outline'],
  [/^ACHIEVEMENT_/, 'medal-outline'],
  [/^PREDICTION_TIER_PROMOTED$/, 'plant'],
  [/^PREDICTION_/, 'target-outline'],
  [/^SHOP_/, 'bag-outline'],
];

export const iconeDuType = (type: unknown): IconName =>
  ICONS.find(([types]) => types.test(typeNormalise(type)))?.[1] ?? 'notifications-outline';
