import { rooms } from '../base/channel.ts';
import { perWorld } from '../base/feature.ts';
import { purse } from '../base/ledger.ts';
import { createRandom } from '../base/random.ts';
import { Refusal } from '../base/refusal.ts';
import type { Bet, Member, SandboxEvent } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { refuse } from '../betting/betRefusals.ts';
import { MIN_BET } from '../betting/stakeRules.ts';
import { isOpen } from '../events/eventSearch.ts';
import { inZuv, notify } from '../notifications/notify.ts';
import { deedNews } from '../notifications/socialNews.ts';
import { refuseIfRestrained } from '../responsible/stakeGuard.ts';
import { refuseOnWall } from './wallRefusals.ts';

export type Offer = {
  issue: string;
  amount: number;
  isAnonymous?: boolean;
  taunt?: string;
  /** Binds the first take only. */
  range?: { min: number; max: number };
};

export type SandboxKlash = Offer & {
  id: string;
  code: string;
  event: SandboxEvent;
  posterId: string;
  remaining: number;
  status: 'OPEN' | 'COMPLETED' | 'CANCELLED' | 'RELEASED';
  takes: { posterBet: Bet; takerBet: Bet }[];
  createdAt: number;
  commentsEnabled: boolean;
  commentCount: number;
};

const CODE_LETTERS = [...'ABCDEFGHJKMNPQRSTUVWXYZ23456789'];
const MOST_OPEN_KLASHS = 10;

/** A twentieth of the stake, and never less than a bet. */
export const smallestTake = ({ amount }: Offer) => Math.max(MIN_BET, Math.floor(amount / 20));

/** What may be taken of it now, in hundredths. */
export function takeBounds(klash: SandboxKlash) {
  const range = klash.takes.length ? undefined : klash.range;
  return { min: Math.max(smallestTake(klash), range?.min ?? 0), max: range?.max ?? klash.remaining };
}

const accountOf = ({ id }: SandboxKlash) => `klash:${id}`;

/** Public offers of a bet. The stake lies on the klash's own account until a take turns a part of it into two bets. */
function createWall(world: World) {
  const { clock, ledger, market, channel } = world;
  const random = createRandom(41);
  const all: SandboxKlash[] = [];

  const balanceOf = (memberId: string) => ledger.balance(purse(memberId));
  const openOf = (memberId: string) => all.filter(({ posterId, status }) => posterId === memberId && status === 'OPEN');
  const noteOn = ({ event }: SandboxKlash) => ({ eventId: event.id, description: event.title });
  const tellBalance = ({ posterId }: SandboxKlash, reason: string) =>
    channel.push(rooms.member(posterId), 'wallet:balance_update', { balance: balanceOf(posterId), reason });

  function refuseUnlessPostable(member: Member, event: SandboxEvent, offer: Offer) {
    const { issue, amount, range } = offer;
    refuseIfRestrained(world, member.id, amount);
    if (event.outcomes.length !== 2) throw refuse('wall_event_not_binary');
    if (!isOpen(world, event)) throw refuse('betting_locked_pool_phase_active');
    if (!event.outcomes.some(({ code }) => code === issue)) throw refuse('issue_not_on_event');
    if (!Number.isSafeInteger(amount) || amount < MIN_BET) throw refuseOnWall('wall_amount_below_minimum');
    if (
      range &&
      !(range.min > 0 && range.min <= range.max && range.max >= smallestTake(offer) && range.max <= amount)
    ) {
      throw refuseOnWall('wall_bet_invalid_range');
    }
    if (openOf(member.id).length >= MOST_OPEN_KLASHS) throw refuseOnWall('wall_active_klash_limit_reached');
    if (balanceOf(member.id) < amount) throw refuse('insufficient_balance');
  }

  function post(member: Member, event: SandboxEvent, offer: Offer) {
    refuseUnlessPostable(member, event, offer);
    const klash: SandboxKlash = {
      ...offer,
      taunt: offer.isAnonymous ? undefined : offer.taunt,
      id: random.id(),
      code: Array.from({ length: 6 }, () => random.pick(CODE_LETTERS)).join(''),
      event,
      posterId: member.id,
      remaining: offer.amount,
      status: 'OPEN',
      takes: [],
      createdAt: clock.now(),
      commentsEnabled: true,
      commentCount: 0,
    };
    ledger.move(purse(member.id), accountOf(klash), klash.amount, { ...noteOn(klash), type: 'BET_PLACED' });
    all.push(klash);
    tellBalance(klash, 'klash_posted');
    return klash;
  }

  function take(member: Member, klash: SandboxKlash, amount: number) {
    const { event, posterId, issue, isAnonymous } = klash;
    refuseIfRestrained(world, member.id, amount);
    if (klash.status === 'COMPLETED') throw refuseOnWall('wall_bet_already_taken');
    if (klash.status !== 'OPEN' || !isOpen(world, event)) throw refuseOnWall('wall_bet_closed');
    if (member.id === posterId) throw refuseOnWall('wall_bet_self_accept_forbidden');
    if (!Number.isSafeInteger(amount) || amount < smallestTake(klash))
      throw refuseOnWall('wall_bet_amount_below_minimum');
    const { min, max } = takeBounds(klash);
    if (amount < min || amount > max) throw refuseOnWall('wall_bet_amount_out_of_range');
    if (balanceOf(member.id) < amount) throw refuse('insufficient_balance');

    klash.remaining -= amount;
    if (klash.remaining === 0) klash.status = 'COMPLETED';
    const bets = market.faceOff(
      event,
      amount,
      { memberId: posterId, issue, isAnonymous, heldOn: accountOf(klash) },
      { memberId: member.id, issue: issue === 'A' ? 'B' : 'A' },
    );
    klash.takes.push(bets);
    const about = { message: `${inZuv(amount)} · ${event.title}`, data: { wallBetId: klash.id, eventId: event.id } };
    notify(world, posterId, deedNews(world, 'WALL_BET_MATCHED', member.id, about));
    return bets;
  }

  /** What nobody took goes back to the poster. `remaining` goes on saying how much that was. */
  function close(klash: SandboxKlash, status: 'CANCELLED' | 'RELEASED') {
    ledger.move(accountOf(klash), purse(klash.posterId), klash.remaining, { ...noteOn(klash), type: 'BET_REFUNDED' });
    klash.status = status;
    tellBalance(klash, 'klash_refunded');
  }

  function cancel(member: Member, klash: SandboxKlash) {
    if (member.id !== klash.posterId) throw new Refusal(403, "Ce klash n'est pas le tien.");
    if (klash.status === 'COMPLETED') throw refuseOnWall('wall_bet_already_taken');
    if (klash.status !== 'OPEN') throw refuseOnWall('wall_bet_closed');
    close(klash, 'CANCELLED');
  }

  market.listen(({ event }) => {
    if (event.status === 'OPEN') return;
    for (const klash of all) if (klash.event === event && klash.status === 'OPEN') close(klash, 'RELEASED');
  });

  market.addAudit(() => {
    for (const klash of all) {
      const taken = klash.takes.reduce((sum, { posterBet }) => sum + posterBet.amount, 0);
      const due = klash.status === 'OPEN' ? klash.amount - taken : 0;
      const held = ledger.balance(accountOf(klash));
      if (held !== due) throw new Error(`Klash ${klash.code} should hold ${due}, it holds ${held}.`);
    }
  });

  return { all, find: (id: string | undefined) => all.find((klash) => klash.id === id), openOf, post, take, cancel };
}

export const wallIn = perWorld(createWall);
