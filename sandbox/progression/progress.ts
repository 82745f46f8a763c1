import { DAY, HOUR } from '../base/clock.ts';
import { perWorld } from '../base/feature.ts';
import { createRandom } from '../base/random.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { dayOf, periodAround } from './calendar.ts';
import { ACHIEVEMENT_PLANS, type Deed, type Measure, MISSION_PLANS, type MissionPlan } from './plans.ts';
import { ACTIONS, type ActionReason, levelAt, requiredAt, startOf } from './scale.ts';

export type Gain = { id: string; reason: string; amount: number; at: number; missionId?: string };

export type Mission = { id: string; plan: MissionPlan; count: number; claimed: boolean; endsAt: number };

export type Progress = {
  member: Member;
  total: number;
  /** The oldest first. */
  gains: Gain[];
  deeds: Partial<Record<Deed, number>>;
  missions: Mission[];
  /** When each achievement was unlocked. */
  unlocked: Map<string, number>;
  /** `lastClaimAt` is null for a reward that is not to be celebrated. */
  streak: { days: number; lastDay: number; lastClaimAt: number | null };
};

/** Seven levels up, far enough from the eighth that only a big mission leads there. */
const READY_TOTAL = startOf(7) + 420;
/** What all others lack of their next level, at the least. */
const HEADROOM = 280;
const PAST_GAINS = 36;

export function winStreakOf(world: World, memberId: string) {
  const settled = world.market.betsOf(memberId).filter(({ status }) => status === 'WON' || status === 'LOST');
  let [current, best] = [0, 0];
  for (const { status } of settled.sort((one, other) => (one.resolvedAt ?? 0) - (other.resolvedAt ?? 0))) {
    current = status === 'WON' ? current + 1 : 0;
    best = Math.max(best, current);
  }
  return { current, best };
}

/** How far a member has come in all that achievements count. */
export function measuresOf(world: World, { member, total, deeds }: Progress): Partial<Record<Measure, number>> {
  const bets = world.market.betsOf(member.id);
  return {
    ...deeds,
    bet: bets.length,
    win: bets.filter(({ status }) => status === 'WON').length,
    bestRun: winStreakOf(world, member.id).best,
    level: levelAt(total),
    friends: member.friends.length,
    referral: world.members.filter(({ invitedBy }) => invitedBy === member.id).length,
  };
}

export const achievementsDue = (world: World, progress: Progress) => {
  const measures = measuresOf(world, progress);
  return ACHIEVEMENT_PLANS.filter(
    ({ id, measure, target }) => !progress.unlocked.has(id) && (measures[measure] ?? 0) >= target,
  );
};

/** The missions of today, this week and this season. Those of a period that has ended are gone, claimed or not. */
export function missionsOf(world: World, progress: Progress) {
  const now = world.clock.now();
  progress.missions = progress.missions.filter(({ endsAt }) => endsAt > now);
  for (const plan of MISSION_PLANS.filter((one) => !progress.missions.some(({ plan }) => plan === one))) {
    const { start, end } = periodAround(plan.period, now);
    // To read one's missions is to have come by.
    const count = plan.deed === 'visit' ? 1 : 0;
    progress.missions.push({ id: `${plan.key}-${start}`, plan, count, claimed: false, endsAt: end });
  }
  return progress.missions;
}

/** What a member did before the start. */
function addPast(world: World, progress: Progress) {
  const { member } = progress;
  const place = world.members.indexOf(member);
  const random = createRandom(2500 + place);
  const now = world.clock.now();
  const level = 2 + Math.floor(16 * random.next() ** 2);
  progress.total = place === 0 ? READY_TOTAL : startOf(level) + random.between(0, requiredAt(level) - HEADROOM);
  progress.streak.days = place === 0 ? 3 : random.between(1, 6);

  const reasons = Object.keys(ACTIONS).slice(0, 8) as ActionReason[];
  for (let left = PAST_GAINS; left > 0; left -= 1) {
    const reason = random.pick(reasons);
    const at = dayOf(now) - left * 7 * HOUR + random.between(0, 5) * HOUR;
    if (level > 3 || place === 0) progress.gains.push({ id: `past-${left}`, reason, amount: ACTIONS[reason].xp, at });
  }
  for (const deed of ['prediction', 'correctPrediction', 'post', 'comment', 'klash', 'challenge', 'status'] as const) {
    progress.deeds[deed] = random.between(4, 12);
  }
  for (const mission of missionsOf(world, progress)) mission.count += mission.plan.headStart;
  achievementsDue(world, progress).forEach(({ id }, index) => {
    progress.unlocked.set(id, member.joinedAt + (index * 6 + 1) * DAY);
  });
}

const progressIn = perWorld(() => new Map<string, Progress>());

export function progressOf(world: World, memberId: string): Progress {
  const known = progressIn(world).get(memberId);
  if (known) return known;
  const member = world.members.find(({ id }) => id === memberId);
  if (!member) throw new Error(`${memberId} is no member.`);
  const now = world.clock.now();
  const streak = { days: 1, lastDay: dayOf(now), lastClaimAt: null };
  const progress: Progress = { member, total: 0, gains: [], deeds: {}, missions: [], unlocked: new Map(), streak };
  if (now - member.joinedAt > 30 * DAY) addPast(world, progress);
  progressIn(world).set(memberId, progress);
  return progress;
}
