import { perWorld } from '../base/feature.ts';
import type { World } from '../base/world.ts';

const AT_FIRST = {
  pushEnabled: true,
  inAppEnabled: true,
  notifEventEnabled: true,
  notifSocialEnabled: true,
  notifProgressionEnabled: true,
  notifConversionEnabled: false,
  notifReengagementEnabled: false,
  timezone: 'Africa/Douala',
};

type Preferences = typeof AT_FIRST;

/** What concerns a member's money belongs to no switch. */
const SWITCHES: [keyof Preferences, RegExp][] = [
  ['notifEventEnabled', /^EVENT_/],
  ['notifSocialEnabled', /^(FRIEND_|NEW_FOLLOWER|FEED_POST_|STATUS_)/],
  ['notifProgressionEnabled', /^(LEVEL_UP|ACHIEVEMENT|MISSION_|PREDICTION_|STREAK_)/],
];

const preferencesIn = perWorld(() => new Map<string, Preferences>());

export const preferencesOf = (world: World, memberId: string) => preferencesIn(world).get(memberId) ?? AT_FIRST;

/** Takes the known fields that come with the right type. */
export function changePreferences(world: World, memberId: string, given: Record<string, unknown>) {
  const valid = Object.entries(AT_FIRST).flatMap(([name, first]) =>
    typeof given[name] === typeof first ? [[name, given[name]]] : [],
  );
  const changed: Preferences = { ...preferencesOf(world, memberId), ...Object.fromEntries(valid) };
  preferencesIn(world).set(memberId, changed);
  return changed;
}

export function wantsAlert(world: World, memberId: string, type: string) {
  const preferences = preferencesOf(world, memberId);
  return preferences.pushEnabled && SWITCHES.every(([name, types]) => preferences[name] || !types.test(type));
}
