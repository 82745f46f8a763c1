/*
 * Keeps the challenges of a world and takes them from offer to answer to result. An offer is
 * checked and stored as PENDING; accepting it checks both stakes again and gives the market two
 * opposite bets, whose outcome the market's news later brings back. There is no timer: the same
 * news makes the members without a password answer, and old offers expire when something reads or
 * changes the list. Changes go to the listeners first, then to the two members.
 */
import { DAY } from '../base/clock.ts';
import { perWorld } from '../base/feature.ts';
import { purse } from '../base/ledger.ts';
import { Refusal } from '../base/refusal.ts';
import type { Member, SandboxEvent } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { COMMISSION_BP } from '../betting/pots.ts';
import { MIN_BET } from '../betting/stakeRules.ts';
import { isOpen } from '../events/eventSearch.ts';
import { refuseIfRestrained, restraintOn } from '../responsible/stakeGuard.ts';
import { tellChallengeNews } from './challengeNews.ts';
import { firstChallenges } from './firstChallenges.ts';

export type Side = 'A' | 'B';

export type Challenge = {
  id: string;
  fromId: string;
  toId: string;
  event: SandboxEvent;
  /** Of the one who offers it. */
  issue: Side;
  /**
   * What each of the two stakes, so twice this amount is at play.
   */
  amount: number;
  /**
   * Remains ACCEPTED after the event has ended; `resolvedAt` tells a settled challenge from a
   * running one.
   */
  status: 'PENDING' | 'ACCEPTED' | 'DECLINED' | 'EXPIRED' | 'CANCELLED';
  createdAt: number;
  expiresAt: number;
  acceptedAt?: number;
  resolvedAt?: number;
  /** Absent until the event has ended, and for ever when it was called off. */
  winnerId?: string;
};

type Listener = (challenge: Challenge, change: 'offered' | 'changed') => void;

/** How long a friend takes to answer. */
const THINKING_TIME = 20_000;

/**
 * Taken on both stakes together and rounded down. If the rate were 500, a stake of 100,000 would
 * give 2 × 100,000 × 500 / 10,000 = 10,000.
 */
export const commissionOn = (stake: number) => Math.floor((2 * stake * COMMISSION_BP) / 10_000);

const refuse = (error: string, message: string, details = {}) => new Refusal(409, message, { error, ...details });

/** Bets between two friends. An offer takes nothing; once it is accepted, both stakes are bets of the market. */
function createChallenges(world: World) {
  const { clock, ledger, market, random } = world;
  // Challenges are added at the end and never removed, so the order is that of arrival.
  const all = firstChallenges(world);
  const listeners: Listener[] = [];
  const announce: Listener = (challenge, change) => {
    for (const listener of listeners) listener(challenge, change);
    tellChallengeNews(world, challenge);
  };
  function become(challenge: Challenge, status: Challenge['status']) {
    challenge.status = status;
    announce(challenge, 'changed');
  }
  /** The members whom the sandbox plays itself. */
  const crowd = new Set(world.members.filter(({ password }) => !password).map(({ id }) => id));

  // An offer reserves no money, so the challenger may have spent it by the time the friend
  // answers.
  const holds = (memberId: string, amount: number) => ledger.balance(purse(memberId)) >= amount;
  const mayStake = (memberId: string, amount: number) =>
    holds(memberId, amount) && !restraintOn(world, memberId, amount);

  // Must run before a status is relied on, since an offer past its time stays PENDING until then.
  // At `expiresAt` itself it is already too late.
  function expire() {
    for (const challenge of all) {
      if (challenge.status === 'PENDING' && challenge.expiresAt <= clock.now()) become(challenge, 'EXPIRED');
    }
  }

  function offer(from: Member, toId: string, event: SandboxEvent, issue: Side, amount: number) {
    // All the refusals come before the challenge is stored, so a refused offer leaves nothing
    // behind and tells nobody.
    refuseIfRestrained(world, from.id, amount);
    if (!from.friends.includes(toId)) throw new Refusal(403, 'Tu ne peux défier que tes amis.');
    if (event.outcomes.length !== 2) {
      throw refuse('challenge_unsupported_multi_outcome', 'Un défi se joue entre deux issues.');
    }
    if (!isOpen(world, event)) throw refuse('challenge_betting_closed', 'Les paris sont fermés sur cet événement.');
    if (!Number.isSafeInteger(amount) || amount < MIN_BET) {
      throw refuse('challenge_below_minimum', 'Cette mise est trop petite.', { minAmount: MIN_BET });
    }
    if (!holds(from.id, amount)) throw refuse('challenge_insufficient_balance', 'Solde insuffisant.');
    const createdAt = clock.now();
    // A day at most: when betting closes in three hours, the offer lasts three hours.
    const expiresAt = Math.min(createdAt + DAY, event.bettingClosesAt);
    const challenge: Challenge = {
      id: random.id(),
      fromId: from.id,
      toId,
      event,
      issue,
      amount,
      status: 'PENDING',
      createdAt,
      expiresAt,
    };
    all.push(challenge);
    announce(challenge, 'offered');
    return challenge;
  }

  // The gate for accepting, declining and withdrawing: a challenge gets one answer, and a lapsed
  // one gets none.
  function pending(challenge: Challenge) {
    expire();
    if (challenge.status !== 'PENDING') throw refuse('challenge_not_pending', 'Ce défi a déjà sa réponse.');
    return challenge;
  }

  function accept(challenge: Challenge) {
    const { event, issue, amount, fromId, toId } = pending(challenge);
    refuseIfRestrained(world, toId, amount);
    if (!isOpen(world, event)) throw refuse('challenge_betting_closed', 'Les paris sont fermés sur cet événement.');
    if (!holds(toId, amount)) throw refuse('challenge_insufficient_balance', 'Solde insuffisant.');
    // The friend isn't told whether it is the balance or a limit.
    if (!mayStake(fromId, amount)) {
      throw refuse('challenge_challenger_insufficient_balance', "Ton adversaire n'a plus de quoi miser.");
    }
    // First: the market tells of the two bets at once, and a challenge that still waited would be answered again.
    Object.assign(challenge, { status: 'ACCEPTED', acceptedAt: clock.now() });
    // The friend takes the other side, so the two bets can face each other for the same amount.
    const taker = { memberId: toId, issue: issue === 'A' ? 'B' : 'A' };
    market.faceOff(event, amount, { memberId: fromId, issue }, taker, 'CHALLENGE');
    announce(challenge, 'changed');
  }

  function decline(challenge: Challenge) {
    become(pending(challenge), 'DECLINED');
  }

  function cancel(challenge: Challenge) {
    become(pending(challenge), 'CANCELLED');
  }

  /** The market has paid its two bets. */
  function settle(challenge: Challenge) {
    const { event, fromId, toId, issue } = challenge;
    challenge.resolvedAt = clock.now();
    // An event called off has no winner, and `winnerId` then stays absent, which readers take as a
    // refund. With two outcomes, a winner other than the challenger's issue means that the friend
    // won.
    if (event.winner) challenge.winnerId = event.winner === issue ? fromId : toId;
  }

  /** Two friends in three take a challenge up, if they can. */
  function answer(challenge: Challenge) {
    const { id, fromId, toId, amount } = challenge;
    // Drawn from the id, so the same challenge always gets the same answer: an id that begins with
    // 0004 leaves 1 and tempts, one with 0003 leaves 0 and doesn't.
    const isTempted = Number.parseInt(id.slice(0, 4), 16) % 3 > 0;
    if (isTempted && mayStake(fromId, amount) && mayStake(toId, amount)) accept(challenge);
    else decline(challenge);
  }

  market.listen(({ kind, event }) => {
    expire();
    const isOver = kind === 'resolved' || kind === 'calledOff';
    for (const challenge of all) {
      // Read when the loop reaches the challenge, not before it: accepting one places bets, and
      // their news can run this listener again in the middle of the loop.
      const { status, toId, createdAt } = challenge;
      // `resolvedAt` keeps a challenge from being settled and announced twice.
      if (status === 'ACCEPTED' && isOver && challenge.event === event && !challenge.resolvedAt) {
        settle(challenge);
        announce(challenge, 'changed');
      }
      // A person's challenges wait for that person; the crowd answers on the first news that comes
      // 20 seconds or more after the offer.
      if (status !== 'PENDING' || !crowd.has(toId) || clock.now() < createdAt + THINKING_TIME) continue;
      if (isOpen(world, challenge.event)) answer(challenge);
    }
  });

  return {
    offer,
    accept,
    decline,
    cancel,
    listen: (listener: Listener) => void listeners.push(listener),
    of: ({ id }: Member) => {
      // Lets lapsed offers expire first, so that the caller doesn't see them as still waiting.
      expire();
      return all.filter(({ fromId, toId }) => fromId === id || toId === id);
    },
    /** What was offered before the sandbox started. */
    add: (challenge: Challenge) => all.push(challenge),
  };
}

/**
 * Routes ask for this separately and have to get the same list for the same world.
 */
export const challengesIn = perWorld(createChallenges);
