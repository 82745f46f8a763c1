import type { Achievement } from '#/features/members/profileRecords';
import { partDesSucces, trierParDeblocage, trierParProximite } from './achievementRules';

interface ServedCollection {
  unlockedAchievements?: Achievement[];
  lockedAchievements?: Achievement[];
  totalAchievements?: number;
  achievementCount?: number;
}

/** A member's achievements as their page shows them. */
export function collectionOf(profile: ServedCollection) {
  const unlocked = trierParDeblocage(profile.unlockedAchievements ?? []);
  const locked = trierParProximite(profile.lockedAchievements ?? []);
  const total = profile.totalAchievements ?? unlocked.length + locked.length;
  const count = profile.achievementCount ?? unlocked.length;
  return {
    unlocked,
    locked,
    total,
    count,
    percent: partDesSucces(count, total),
    next: locked.find(({ progress }) => (progress ?? 0) > 0),
    isEmpty: count === 0 && locked.length === 0,
  };
}

export type Collection = ReturnType<typeof collectionOf>;
