import { DAY, MINUTE } from '../base/clock.ts';
import type { Bet } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { isLive } from '../betting/stakeRules.ts';
import { isOpen } from '../events/eventSearch.ts';
import { READY_MEMBERS } from '../members/readyMembers.ts';
import { type League, seatOf } from './league.ts';
import { PLANS, type Plan } from './leaguePlans.ts';
import { allows, systemLine, withinBounds } from './leagueRules.ts';
import type { LeagueStore } from './leagueStore.ts';

/** The line after which an event is shared. */
const SHARES_AFTER = 3;

/**
 * A league's past is made of bets that its members have placed on the market already, so no money moves. Those in play
 * of whoever can sign in stay out: they would keep them from leaving.
 */
function adoptBets(world: World, league: League, taken: Set<Bet>) {
  const signsIn = ({ memberId }: Bet) => world.members.some(({ id, password }) => id === memberId && password);
  league.bets = world.events
    .filter((event) => event.outcomes.length === 2 && allows(league, event))
    .filter((event, place) => place % 3 === 0 || !isOpen(world, event))
    .flatMap(({ id }) => world.market.betsOn(id))
    .filter((bet) => seatOf(league, bet.memberId) && !bet.origin && !taken.has(bet) && !(isLive(bet) && signsIn(bet)))
    .filter(({ amount }) => withinBounds(league, amount))
    .sort((one, other) => one.createdAt - other.createdAt);
  for (const bet of league.bets) taken.add(bet);
}

function writeTalk(world: World, store: LeagueStore, league: League, { talk = [], minutes = 600, unread = 0 }: Plan) {
  const start = world.clock.now() - (minutes + 3 * talk.length) * MINUTE;
  const shared = world.events.find(
    (event) => isOpen(world, event) && league.bets.some((bet) => bet.eventId === event.id),
  );
  for (const [place, line] of talk.entries()) {
    const [, pinned, name, content = ''] = /^(!?)(\w+): (.*)$/.exec(line) ?? [];
    const senderId = world.findMember(name)?.id ?? '';
    const at = start + 3 * place * MINUTE;
    const message = store.write(league, senderId, { content }, at);
    if (pinned) league.pinnedMessageId = message.id;
    if (place === 1) message.reactions = { '😂': league.seats.slice(2, 4).map(({ memberId }) => memberId) };
    if (place === 2 && league.cover) {
      store.write(league, senderId, { type: 'IMAGE', content: '', picture: league.cover }, at);
    }
    if (place === SHARES_AFTER && shared) {
      store.write(league, senderId, { type: 'EVENT_SHARE', content: '', eventId: shared.id }, at);
    }
  }
  const readyId = world.findMember(READY_MEMBERS.ready.username)?.id;
  for (const seat of league.seats)
    seat.readAt = league.messages.at(seat.memberId === readyId ? -1 - unread : -1)?.at ?? 0;
}

export function foundFirstLeagues(world: World, store: LeagueStore) {
  const now = world.clock.now();
  const taken = new Set<Bet>();
  for (const plan of PLANS) {
    const memberIds = plan.members.split(' ').flatMap((name) => world.findMember(name)?.id ?? []);
    const [ownerId = ''] = memberIds;
    const league = store.add(plan.name, memberIds, plan.settings);
    league.createdAt = now - 60 * DAY;
    league.cover = plan.cover && `scenes/${plan.cover}`;
    for (const seat of league.seats.slice(1, 1 + (plan.admins ?? 0))) seat.role = 'ADMIN';
    if (plan.code) league.link = { code: plan.code, expiresAt: now + 7 * DAY };
    const invited = world.findMember(plan.invites);
    if (invited) league.invitations.push({ id: store.newId(), toId: invited.id, fromId: ownerId, at: now - DAY });
    adoptBets(world, league, taken);
    store.write(league, ownerId, systemLine({ systemType: 'GROUP_CREATED' }), league.createdAt);
    writeTalk(world, store, league, plan);
  }
}
