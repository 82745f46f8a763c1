import { rooms } from '../base/channel.ts';
import type { World } from '../base/world.ts';
import { tellAchievement, tellLevel } from './news.ts';
import type { AchievementPlan } from './plans.ts';
import { achievementsDue, type Progress, progressOf } from './progress.ts';
import { levelAt, multiplierAt, startOf } from './scale.ts';

function add(world: World, progress: Progress, reason: string, amount: number, missionId?: string) {
  const before = levelAt(progress.total);
  progress.total += amount;
  progress.gains.push({ id: `gain-${progress.gains.length}`, reason, amount, at: world.clock.now(), missionId });
  const level = levelAt(progress.total);
  const gained = { amount, reason, levelUp: level > before, level, totalXp: progress.total };
  world.channel.push(rooms.member(progress.member.id), 'xp:gained', gained);
  if (level > before) tellLevel(world, progress.member, level);
}

/** Gives experience at the member's multiplier. It never turns into ZUV. */
export function credit(world: World, progress: Progress, reason: string, base: number, missionId?: string) {
  if (base > 0) add(world, progress, reason, Math.round(base * multiplierAt(progress.total)), missionId);
}

export function unlock(world: World, progress: Progress, plan: AchievementPlan) {
  progress.unlocked.set(plan.id, world.clock.now());
  tellAchievement(world, progress.member, plan);
  credit(world, progress, 'ACHIEVEMENT_UNLOCKED', plan.reward);
}

/** One at a time: the reward of one may bring the level that the next asks for. */
export function unlockWhatIsDue(world: World, progress: Progress): string[] {
  const [due] = achievementsDue(world, progress);
  if (!due) return [];
  unlock(world, progress, due);
  return [due.id, ...unlockWhatIsDue(world, progress)];
}

/** Gives just what the next level lacks. */
export function raiseLevel(world: World, memberId: string) {
  const progress = progressOf(world, memberId);
  add(world, progress, 'ADMIN_GRANT', Math.max(1, startOf(levelAt(progress.total) + 1) - progress.total));
  unlockWhatIsDue(world, progress);
}
