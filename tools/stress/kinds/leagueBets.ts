import { type LeagueBet, leagueBetKind } from '#/features/leagues/leagueBet';
import type { World } from '../../../sandbox/base/world.ts';
import { eventsOpenTo } from '../../../sandbox/leagues/leagueBets.ts';
import { findLeague, leaguesIn } from '../../../sandbox/leagues/leagues.ts';
import { stressKind } from './stressKind.ts';

// The other members take the other side with the same amount.
const placed = (world: World, { groupId, eventId, issue, amount }: LeagueBet) =>
  findLeague(world, groupId)?.bets.filter(
    (bet) => bet.eventId === eventId && bet.issue === issue && bet.amount === amount,
  ) ?? [];

/** From the league's sheet or as a challenge: both go this way. */
export const leagueBets = stressKind({
  money: leagueBetKind,
  weight: 3,
  route: 'POST /bets/cascade',
  pressesAgain: true,
  repeatsAnew: true,
  draw: ({ world, random, me, turn }) => {
    const choices = leaguesIn(world)
      .of(me)
      .flatMap((league) => eventsOpenTo(world, league).map(({ id }) => ({ groupId: league.id, eventId: id })));
    if (choices.length === 0) return null;
    return { ...random.pick(choices), issue: random.pick(['A', 'B']), amount: 100_000 * random.between(1, 6) + turn };
  },
  doneFor: (world, asked) => placed(world, asked).map(({ memberId }) => memberId),
  *faultsOf(world, asked, { betId }) {
    if (!placed(world, asked).some(({ id }) => id === betId)) yield 'is not the bet that was asked';
  },
});
