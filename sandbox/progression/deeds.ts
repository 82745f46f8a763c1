import type { World } from '../base/world.ts';
import { dayOf } from './calendar.ts';
import { credit, unlock, unlockWhatIsDue } from './experience.ts';
import { tellMission } from './news.ts';
import { ACHIEVEMENT_PLANS, type Deed } from './plans.ts';
import { missionsOf, type Progress, progressOf } from './progress.ts';
import { type ActionReason, actionOf, REFERRAL_REWARDS } from './scale.ts';

/** The other deeds earn through missions and achievements alone. */
const REASONS: Partial<Record<Deed, ActionReason>> = {
  bet: 'BET_PLACED',
  win: 'BET_WON',
  prediction: 'PREDICTION_MADE',
  correctPrediction: 'PREDICTION_CORRECT',
  post: 'FEED_PRONOSTIC',
  sharedBet: 'FEED_SHARE_BET',
  comment: 'FEED_COMMENT',
  league: 'GROUP_CREATED',
  leagueJoined: 'GROUP_INVITE_ACCEPTED',
  twoFactor: 'TWO_FACTOR_ENABLED',
};

function earn(world: World, progress: Progress, reason: ActionReason) {
  const { xp, dailyCap = Number.POSITIVE_INFINITY, oncePerAccount } = actionOf(reason);
  const earlier = progress.gains.filter((gain) => gain.reason === reason);
  const today = earlier.filter(({ at }) => at >= dayOf(world.clock.now())).length;
  if (today >= dailyCap || (oncePerAccount && earlier.length > 0)) return;
  credit(world, progress, reason, xp);
  if (reason === 'BET_PLACED' && today === 0) earn(world, progress, 'DAILY_FIRST_BET');
}

export function rewardReferral(world: World, invited: Progress, step: keyof typeof REFERRAL_REWARDS) {
  const { invitedBy } = invited.member;
  if (!invitedBy) return;
  const { referrer, referee } = REFERRAL_REWARDS[step];
  credit(world, progressOf(world, invitedBy), `REFERRAL_${step}`, referrer);
  credit(world, invited, `REFERRAL_${step}`, referee);
}

/** Call it once a member has done something: it gives experience, moves missions and achievements, and tells them. */
export function recordDeed(world: World, memberId: string, deed: Deed) {
  const progress = progressOf(world, memberId);
  progress.deeds[deed] = (progress.deeds[deed] ?? 0) + 1;
  for (const mission of missionsOf(world, progress).filter(({ plan }) => plan.deed === deed)) {
    mission.count += 1;
    if (mission.count === mission.plan.target) tellMission(world, progress.member, mission.plan);
  }
  const reason = REASONS[deed];
  if (reason) earn(world, progress, reason);
  const unlocked = unlockWhatIsDue(world, progress);
  if (unlocked.includes('bet-1')) rewardReferral(world, progress, 'FIRST_BET');
  if (unlocked.includes('win-1')) rewardReferral(world, progress, 'FIRST_WIN');
}

/** Bets and wins count wherever they come from; answers how to stop listening. */
export const followMarket = (world: World) =>
  world.market.listen((happening) => {
    if (happening.kind === 'placed') recordDeed(world, happening.bet.memberId, 'bet');
    if (happening.kind !== 'resolved') return;
    for (const { memberId, status } of happening.bets) if (status === 'WON') recordDeed(world, memberId, 'win');
  });

/** Unlocks one without its deeds, for whoever wants to see it happen. */
export function unlockNextAchievement(world: World, memberId: string) {
  const progress = progressOf(world, memberId);
  const next = ACHIEVEMENT_PLANS.find(({ id }) => !progress.unlocked.has(id));
  if (next) unlock(world, progress, next);
}
