import type { Context } from 'hono';
import { readsEnglish } from '../base/englishRefusals.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { ACHIEVEMENT_PLANS } from './plans.ts';
import { measuresOf, progressOf } from './progress.ts';
import { levelAt, type Said } from './scale.ts';

export { winStreakOf } from './progress.ts';

/** Picks the language of whoever asks. */
export const sayFor = (world: World, c: Context) => {
  const isEnglish = readsEnglish(world, c);
  return ([french, english]: Said) => (isEnglish ? english : french);
};

export const levelOfMember = (world: World, memberId: string) => levelAt(progressOf(world, memberId).total);

/** The fields of a profile that tell a member's achievements. */
export function achievementsOf(world: World, member: Member, c: Context) {
  const say = sayFor(world, c);
  const progress = progressOf(world, member.id);
  const measures = measuresOf(world, progress);
  const all = ACHIEVEMENT_PLANS.map(({ id, name, description, icon, reward, measure, target }) => {
    const at = progress.unlocked.get(id);
    return {
      id,
      name: say(name),
      description: say(description),
      icon,
      reward,
      progress: at ? 100 : Math.min(100, Math.floor((100 * (measures[measure] ?? 0)) / target)),
      isUnlocked: at !== undefined,
      unlockedAt: at ? new Date(at).toISOString() : null,
    };
  });
  const unlocked = all.filter(({ isUnlocked }) => isUnlocked);
  return {
    achievements: unlocked,
    achievementCount: unlocked.length,
    unlockedAchievements: unlocked,
    lockedAchievements: all.filter(({ isUnlocked }) => !isUnlocked),
    totalAchievements: all.length,
  };
}
