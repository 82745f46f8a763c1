import type { Crowd } from '../betting/crowd.ts';
import type { Market } from '../betting/market.ts';
import type { PlannedEvent } from '../events/createEvents.ts';
import { keepTime } from '../events/timeline.ts';
import type { Clock } from './clock.ts';
import { BANK, type Ledger, purse } from './ledger.ts';
import type { Random } from './random.ts';
import type { Member } from './types.ts';

type Parts = {
  clock: Clock;
  random: Random;
  ledger: Ledger;
  market: Market;
  crowd: Crowd;
  /** The member that a person signs in as: rich enough to play, not so rich that nothing matters. */
  ready: Member;
  members: Member[];
  events: PlannedEvent[];
};

export const WELCOME_BONUS = 500_000;

/** Plays everything that happened before the start, in its order and through the same rules as what follows. */
export function playThePast({ clock, random, ledger, market, crowd, ready, members, events }: Parts) {
  const start = clock.now();
  const acts: { at: number; act: () => void }[] = [];
  const plan = (at: number, act: () => void) => at < start && acts.push({ at, act });

  for (const member of members) {
    const grant = (amount: number, description: string) =>
      ledger.move(BANK, purse(member.id), amount, { type: 'BONUS', description });
    plan(member.joinedAt, () => grant(WELCOME_BONUS, 'ZUV de bienvenue'));
    const reward = member === ready ? 3_250_000 : random.between(200, 1400) * 100_000;
    plan(member.joinedAt + 1, () => grant(reward, 'Récompense de saison'));
  }
  for (const { event, stake } of events) {
    const until = Math.min(start, event.bettingClosesAt);
    const moment = () => event.opensAt + (until - event.opensAt) * Math.sqrt(random.next());
    const bets = random.between(9, 34) + (event.featured ? 26 : 0);
    for (let count = 0; count < bets; count += 1) plan(moment(), () => crowd(event));
    if (stake) {
      plan(event.opensAt + (until - event.opensAt) * 0.7, () => market.place(ready, event, stake));
    }
    for (const at of [event.bettingClosesAt, event.closesAt, event.resultAt]) {
      plan(at, () => keepTime(clock, market, event));
    }
  }
  for (const { at, act } of acts.sort((one, other) => one.at - other.at)) {
    clock.hold(Math.round(at));
    act();
  }
  clock.release();
}
