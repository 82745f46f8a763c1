import type { World } from '../base/world.ts';
import { dayOf } from './calendar.ts';
import { credit, unlockWhatIsDue } from './experience.ts';
import { progressOf } from './progress.ts';
import { DAILY_REWARDS, multiplierAt, WEEK_BONUS } from './scale.ts';

function baseOfDay(days: number) {
  const position = (days - 1) % DAILY_REWARDS.length;
  return (DAILY_REWARDS[position] ?? 0) + (position === DAILY_REWARDS.length - 1 ? WEEK_BONUS : 0);
}

/** The next day of the streak, which starts again when a day was left out. */
export function giveDailyReward(world: World, memberId: string) {
  const progress = progressOf(world, memberId);
  const now = world.clock.now();
  const today = dayOf(now);
  const days = progress.streak.lastDay >= dayOf(today - 1) ? progress.streak.days + 1 : 1;
  progress.streak = { days, lastDay: today, lastClaimAt: now };
  credit(world, progress, 'DAILY_LOGIN', baseOfDay(days));
  unlockWhatIsDue(world, progress);
}

/** The reward of a day comes with its first visit. */
export function dailyRewardStatus(world: World, memberId: string) {
  const progress = progressOf(world, memberId);
  if (progress.streak.lastDay < dayOf(world.clock.now())) giveDailyReward(world, memberId);
  const { days, lastClaimAt } = progress.streak;
  return {
    currentStreak: days,
    streakBroken: false,
    canClaim: false,
    rewards: DAILY_REWARDS,
    weekBonus: WEEK_BONUS,
    multiplier: multiplierAt(progress.total),
    lastClaimAt: lastClaimAt === null ? null : new Date(lastClaimAt).toISOString(),
    totalXp: progress.gains.findLast(({ reason }) => reason === 'DAILY_LOGIN')?.amount ?? 0,
  };
}
