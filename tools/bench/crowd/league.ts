import { DAY, MINUTE } from '../../../sandbox/base/clock.ts';
import { BANK, purse } from '../../../sandbox/base/ledger.ts';
import type { Member } from '../../../sandbox/base/types.ts';
import type { World } from '../../../sandbox/base/world.ts';
import { OPENERS } from '../../../sandbox/chat/smallTalk.ts';
import { eventsOpenTo, placeInLeague } from '../../../sandbox/leagues/leagueBets.ts';
import { leaguesIn } from '../../../sandbox/leagues/leagues.ts';
import { STAKE } from './betting.ts';
import { manyOf, meIn } from './people.ts';

const NAME = 'Les Infatigables';
/** So many players back each side. */
const A_SIDE = 6;

export const busyLeague = (world: World) => ({
  groupId: [...leaguesIn(world).all].find(({ settings }) => settings.name === NAME)?.id,
});

/** A league whose members have said much, and bet against each other on many events. */
export function addLeague(world: World, players: Member[]) {
  const leagues = leaguesIn(world);
  const members = [meIn(world), ...players.slice(0, 2 * A_SIDE)];
  const league = leagues.add(
    NAME,
    members.map(({ id }) => id),
  );
  league.createdAt -= DAY;
  for (const [rank, line] of manyOf(OPENERS).entries()) {
    const said = { content: `${line} (${rank + 1})` };
    leagues.write(league, world.random.pick(members).id, said, league.createdAt + rank * MINUTE);
  }
  // Or its news would fill the member's notifications.
  for (const seat of league.seats) Object.assign(seat, { readAt: world.clock.now(), mutedAt: world.clock.now() });
  for (const event of manyOf(eventsOpenTo(world, league))) {
    for (const [issue, side] of Object.entries({ A: players.slice(0, A_SIDE), B: players.slice(A_SIDE, 2 * A_SIDE) })) {
      const member = world.random.pick(side);
      world.ledger.move(BANK, purse(member.id), STAKE, { type: 'BONUS' });
      placeInLeague(world, league.id, member, event, { issue, amount: STAKE });
    }
  }
}
