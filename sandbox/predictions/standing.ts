import { DAY } from '../base/clock.ts';
import { perWorld } from '../base/feature.ts';
import { createRandom } from '../base/random.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { newMember } from '../members/members.ts';
import { judged, predictionsBy } from './freePredictions.ts';
import { progressAt } from './tiers.ts';

/** How many days each period looks back. */
export const PERIODS = { week: 7, month: 30, season: 48, all_time: Number.POSITIVE_INFINITY };
export type Period = keyof typeof PERIODS;

const REGULARITY_DAYS = 30;
const FULL_VOLUME = 40;
const READY_MEMBER_POINTS = 330;

const FIRST_NAMES =
  `adele aicha alix basile binta camille come djibril elio fanta felix gael ibrahim jeanne kenza leandre
  lou maelle moussa nils oriane prune samba selma tanguy ugo victoire wassim`.split(/\s+/);
const ENDINGS = ['_a', '_dk', '_lb', '_r', '_29', '_sn', '_75'];

/**
 * The points made before the world began, and the many predictors whom no other feature needs: `distant` ones only
 * become members once a ranking has shown them, so that their profile opens.
 */
export const pastIn = perWorld(({ members, clock }) => {
  const random = createRandom(2317);
  const distant = FIRST_NAMES.flatMap((name) => ENDINGS.map((ending) => name + ending)).map(
    (username): Member => ({
      ...newMember(random, clock.now() - random.between(70, 300) * DAY, username, `${username}@zebrolan.example`),
      onboardingStep: null,
    }),
  );
  const pointsFrom = (total: number) => {
    const season = total * (0.35 + 0.3 * random.next());
    const month = season * (0.5 + 0.4 * random.next());
    const week = month * (0.15 + 0.3 * random.next());
    return { all_time: total, season, month, week, today: week * 0.4 * random.next() };
  };
  const [ready, ...established] = members.filter(({ joinedAt }) => joinedAt < clock.now() - 60 * DAY);
  const points = new Map([
    [ready, pointsFrom(READY_MEMBER_POINTS)] as const,
    ...established.map((member) => [member, pointsFrom(110 + 2600 * random.next() ** 5)] as const),
    ...distant.map((member) => [member, pointsFrom(random.between(20, 130))] as const),
  ]);
  return { distant, points, seasonEndsAt: clock.now() + 11.5 * DAY };
});

const judgedOf = (world: World, member: Member) =>
  predictionsBy(world, member).map((prediction) => judged(world, prediction));

/** A member's points of a period, and those that they had a day ago. */
export function scoreOf(world: World, member: Member, period: Period) {
  const past = pastIn(world).points.get(member);
  const own = judgedOf(world, member);
  const within = (days: number) =>
    own
      .filter(({ event, createdAt }) => (event.resolvedAt ?? createdAt) > world.clock.now() - days * DAY)
      .reduce((sum, { points }) => sum + points, 0);
  const score = Math.round(past?.[period] ?? 0) + within(PERIODS[period]);
  return { score, yesterday: score - (past?.today ?? 0) - within(1) };
}

export function statsOf(world: World, member: Member) {
  const own = judgedOf(world, member);
  const right = own.filter(({ result }) => result === 'CORRECT').length;
  const settled = right + own.filter(({ result }) => result === 'INCORRECT').length;
  return { totalPredictions: own.length, settled, predictionRate: settled ? (100 * right) / settled : 0 };
}

export function progressOf(world: World, member: Member, english = false) {
  const { settled, predictionRate } = statsOf(world, member);
  const days = predictionsBy(world, member)
    .filter(({ createdAt }) => createdAt > world.clock.now() - REGULARITY_DAYS * DAY)
    .map(({ createdAt }) => Math.floor(createdAt / DAY));
  const activeDays = new Set(days).size;
  return {
    ...progressAt(scoreOf(world, member, 'all_time').score, english),
    breakdown: {
      accuracy: { value: predictionRate / 100 },
      volume: { value: Math.min(1, settled / FULL_VOLUME) },
    },
    regularity: { activeDays, windowDays: REGULARITY_DAYS, value: activeDays / REGULARITY_DAYS },
  };
}
