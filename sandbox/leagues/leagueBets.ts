import { Refusal } from '../base/refusal.ts';
import type { Member, SandboxEvent } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { refuse } from '../betting/betRefusals.ts';
import type { Stake } from '../betting/stakeRules.ts';
import { isOpen } from '../events/eventSearch.ts';
import { nameOf } from '../notifications/notify.ts';
import { betsOn, labelOf, leagueBetRecord } from './activityRecords.ts';
import { type League, seatOf } from './league.ts';
import { alert, tell } from './leagueActs.ts';
import { allows, withinBounds } from './leagueRules.ts';
import { findLeague, leaguesIn } from './leagues.ts';
import { shownOn } from './rights.ts';
import { bettorCard, isSettled } from './standings.ts';

export const eventsOpenTo = (world: World, league: League) =>
  world.events.filter((event) => isOpen(world, event) && event.outcomes.length === 2 && allows(league, event));

function refuseUnlessInRules(league: League, event: SandboxEvent, amount: number) {
  if (league.seats.length < 2) throw refuse('group_bet_min_members');
  if (event.outcomes.length > 2) throw refuse('group_bet_unsupported_multi_outcome');
  if (!allows(league, event)) throw refuse('group_bet_category_not_allowed');
  if (withinBounds(league, amount)) return;
  const error =
    amount < (league.settings.minBetAmount ?? 0) ? 'group_bet_amount_below_min' : 'group_bet_amount_above_max';
  throw new Refusal(400, 'Cette mise sort des limites de la ligue.', { error });
}

/** It meets the other bets of its league alone, and never joins the common pot. */
export function placeInLeague(world: World, leagueId: unknown, member: Member, event: SandboxEvent, stake: Stake) {
  const league = findLeague(world, leagueId);
  if (!league || !seatOf(league, member.id)) throw refuse('group_bet_not_member');
  refuseUnlessInRules(league, event, stake.amount);
  const { name, betVisibility } = league.settings;
  const bet = world.market.place(member, event, {
    ...stake,
    acceptPool: 'NEVER',
    league: { id: league.id, name },
    // The event's public lists would tell what the league hides.
    isAnonymous: betVisibility !== 'PUBLIC',
  });
  league.bets.push(bet);
  tell(world, league, 'group:bet_placed', ({ id }) => leagueBetRecord(world, league, bet, id));
  const isNamed = shownOn(league, event).name;
  const [fr, en] = isNamed ? [member.username, member.username] : ['Un membre', 'A member'];
  const message = { fr: `${fr} a parié sur « ${event.title} »`, en: `${en} bet on “${event.title}”` };
  const news = {
    type: 'GROUP_BET_PLACED',
    message,
    data: { eventId: event.id },
    ...(isNamed && { actorId: member.id }),
  };
  alert(world, league, 'bets', news, member.id);
  return bet;
}

function tellResult(world: World, league: League, event: SandboxEvent) {
  const bets = betsOn(league, event).filter(isSettled);
  if (bets.length === 0) return;
  for (const bet of bets) {
    const won = bet.status === 'WON';
    tell(world, league, 'group:bet_resolved', ({ id }) => ({ ...leagueBetRecord(world, league, bet, id), won }));
  }
  const named = shownOn(league, event).name ? bets.filter(({ status }) => status === 'WON') : [];
  const winnerIds = [...new Set(named.map(({ memberId }) => memberId))];
  tell(world, league, 'group:event_resolved', () => ({
    eventId: event.id,
    eventTitle: event.title,
    winningIssue: event.winner,
    winningIssueLabel: labelOf(event, event.winner),
    winners: winnerIds.map((id) => bettorCard(world, id)),
  }));
  // Of those placed in the league since the start: its past has no news to give.
  const actorId = named.find(({ origin }) => origin === 'GROUP')?.memberId;
  if (!actorId) return;
  const name = nameOf(world, actorId);
  const message = { fr: `${name} a gagné sur « ${event.title} »`, en: `${name} won on “${event.title}”` };
  alert(world, league, 'results', { type: 'GROUP_MEMBER_WON', message, actorId });
}

/** Answers how to stop. */
export const pushResults = (world: World) =>
  world.market.listen(({ kind, event }) => {
    if (kind === 'resolved') for (const league of leaguesIn(world).all) tellResult(world, league, event);
  });
