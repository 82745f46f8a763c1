import { keyValue } from '#/platform/keyValue';

/**
 * The stored keys that belong to a member, each whole or as the beginning of several. They are listed here, and not
 * beside their feature, because a sign-out must remove them also when that feature's code was never loaded.
 */
export const MEMBER_KEYS = {
  emojiHabits: '@zebrolan_emoji_',
  eventSearches: 'zuv_recent_searches',
  wallSearches: 'zuv_recent_wall_searches',
  wantedBet: '@zebrolan_onboarding_wanted_bet',
  toldLanguage: '@zebrolan_told_language',
  betPreferences: '@zuv/paris/',
  pushOptOut: '@zebrolan_push_opt_out',
  bannersOff: '@zebrolan_bandeau_dans_l_app_coupe',
} as const;

const isMembers = (key: string) => Object.values(MEMBER_KEYS).some((start) => key.startsWith(start));

export async function forgetMemberKeys() {
  const keys = await keyValue.getAllKeys().catch(() => []);
  await keyValue.multiRemove(keys.filter(isMembers)).catch(() => {});
}
