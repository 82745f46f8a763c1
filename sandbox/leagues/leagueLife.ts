/*
 * Returns a step function that, at each call, goes through the leagues to let newcomers in, have
 * the played members reply and match waiting bets, and at each 45th call starts something new in
 * one watched league. Words go out through `say` and stakes through `bet`. One generator and one
 * counter live in the closure, so the order of calls shapes what happens next.
 */
import { purse } from '../base/ledger.ts';
import { createRandom } from '../base/random.ts';
import type { Member, SandboxEvent } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { MIN_BET } from '../betting/stakeRules.ts';
import { ANSWERS, OPENERS } from '../chat/smallTalk.ts';
import { betsOn } from './activityRecords.ts';
import { type League, openBets, seatOf } from './league.ts';
import { admit, hasRoom, say } from './leagueActs.ts';
import { eventsOpenTo, placeInLeague } from './leagueBets.ts';
import { withinBounds } from './leagueRules.ts';
import { leaguesIn } from './leagues.ts';

/** Moments between two things that nobody asked for. */
const QUIET_MOMENTS = 45;

/** The members whom the sandbox plays accept invitations, let applicants in, answer and take the other side. */
export function leagueLife(world: World) {
  const random = createRandom(211);
  // Taken once, when the function is created. A member with a password or a remaining onboarding
  // step is left out, and so never speaks or bets through this code.
  const crowd = world.members.filter(({ password, onboardingStep }) => !password && !onboardingStep);
  const isPlayed = (memberId: string) => crowd.some(({ id }) => id === memberId);
  let moments = 0;

  function bet(league: League, players: Member[], event: SandboxEvent, issue: string, amount: number) {
    // Somebody who already holds the other issue of this event is passed over, so that no played
    // member bets against themselves.
    const isAgainst = (id: string) => betsOn(league, event).some((one) => one.memberId === id && one.issue !== issue);
    const able = players.filter(({ id }) => world.ledger.balance(purse(id)) >= amount && !isAgainst(id));
    // With nobody able, a stake under `MIN_BET` or one outside the league's bounds, the bet is
    // quietly dropped.
    if (able.length === 0 || amount < MIN_BET || !withinBounds(league, amount)) return;
    placeInLeague(world, league.id, random.pick(able), event, { issue, amount });
  }

  function answer(league: League, players: Member[]) {
    const last = league.messages.at(-1);
    const seat = seatOf(league, players[0]?.id);
    // A played member's own message gets no reply, which keeps the crowd from answering itself at
    // each step.
    if (last && seat && last.at > seat.readAt && last.type !== 'SYSTEM' && !isPlayed(last.senderId)) {
      const content = random.pick(last.content.endsWith('?') ? ANSWERS.toQuestions : ANSWERS.toTheRest);
      say(world, league, random.pick(players).id, { content });
    }
    // The stake is exactly what still waits: 100,000 left on 'A' brings 100,000 on 'B'.
    const waiting = openBets(league).find((one) => one.waiting >= MIN_BET && !isPlayed(one.memberId));
    const event = waiting && eventsOpenTo(world, league).find(({ id }) => id === waiting.eventId);
    if (event) bet(league, players, event, waiting.issue === 'A' ? 'B' : 'A', waiting.waiting);
  }

  function stir(league: League, players: Member[]) {
    const events = eventsOpenTo(world, league);
    if (events.length === 0 || random.next() < 0.3)
      say(world, league, random.pick(players).id, { content: random.pick(OPENERS) });
    else bet(league, players, random.pick(events), random.pick(['A', 'B']), random.between(2, 6) * MIN_BET);
  }

  return () => {
    moments += 1;
    const playersOf = (league: League) => crowd.filter(({ id }) => seatOf(league, id));
    const leagues = [...leaguesIn(world).all];
    for (const league of leagues) {
      // Applicants come first, whoever they are; an invitation counts only if a played member
      // received it.
      const coming = [...league.applicants, ...league.invitations.map(({ toId }) => toId).filter(isPlayed)];
      // At most one newcomer per league, at each fourth step.
      if (coming[0] && hasRoom(league) && moments % 4 === 0) admit(world, league, coming[0]);
      answer(league, playersOf(league));
    }
    if (moments % QUIET_MOMENTS !== 0) return;
    const isWatched = ({ seats }: League) => seats.some(({ memberId }) => world.channel.isOnline(memberId));
    const watched = leagues.filter((league) => isWatched(league) && playersOf(league).length > 0);
    if (watched.length === 0) return;
    const league = random.pick(watched);
    stir(league, playersOf(league));
  };
}
