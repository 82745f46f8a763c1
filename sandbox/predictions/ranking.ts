import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { memberCard } from '../members/memberRecords.ts';
import { predictionsBy } from './freePredictions.ts';
import { type Period, pastIn, scoreOf } from './standing.ts';
import { progressAt } from './tiers.ts';

const PREDICTIONS_TO_RANK = 3;
const TOP = 10;

const missingToRank = (world: World, member: Member) =>
  pastIn(world).points.has(member) ? 0 : Math.max(0, PREDICTIONS_TO_RANK - predictionsBy(world, member).length);

function rankingOf(world: World, period: Period, members: Member[]) {
  const scored = members
    .filter((member) => !member.blocked && missingToRank(world, member) === 0)
    .map((member) => ({ member, ...scoreOf(world, member, period) }));
  const before = scored.toSorted((one, other) => other.yesterday - one.yesterday);
  return scored
    .toSorted((one, other) => other.score - one.score)
    .map((row, index) => ({ ...row, rank: index + 1, rankChange: before.indexOf(row) - index }));
}

const everybody = (world: World) => [...new Set([...world.members, ...pastIn(world).distant])];

type Asked = { period: Period; amongFriends: boolean; limit: number; offset: number; english: boolean };

export function rankingPage(world: World, viewer: Member, { period, amongFriends, limit, offset, english }: Asked) {
  const members = everybody(world).filter(({ id }) => !amongFriends || id === viewer.id || viewer.friends.includes(id));
  const rows = rankingOf(world, period, members);
  const shown = rows.slice(offset, offset + limit);
  world.members.push(...shown.map(({ member }) => member).filter((member) => !world.members.includes(member)));

  const mine = rows.find(({ member }) => member === viewer);
  const toPass = (rank: number) => {
    const ahead = rows[rank - 1];
    return mine && ahead ? ahead.score - mine.score + 1 : null;
  };
  return {
    data: shown.map(({ member, rank, score, rankChange }) => {
      const { id, ...card } = memberCard(world, member);
      const tier = progressAt(scoreOf(world, member, 'all_time').score, english).currentTier;
      return { rank, userId: id, ...card, score, rankChange, tier, isMe: member === viewer };
    }),
    me: {
      rank: mine?.rank ?? null,
      totalRanked: rows.length,
      score: scoreOf(world, viewer, period).score,
      predictionsToRank: missingToRank(world, viewer),
      pointsToPassAbove: mine ? toPass(mine.rank - 1) : null,
      pointsToTop10: mine && mine.rank <= TOP ? 0 : toPass(TOP),
      rankChange: mine?.rankChange ?? null,
    },
    season: {
      id: 3,
      name: english ? 'Season 3' : 'Saison 3',
      endsAt: new Date(pastIn(world).seasonEndsAt).toISOString(),
      top10Reward: { name: english ? "The season's crown" : 'Couronne de la saison', imageUrl: null },
    },
    pagination: { total: rows.length, hasMore: offset + shown.length < rows.length },
    minPredictionsToRank: PREDICTIONS_TO_RANK,
  };
}
