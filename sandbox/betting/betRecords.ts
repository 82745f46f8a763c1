import type { Bet, Member, Pot, SandboxEvent } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { eventRecord } from '../events/eventRecords.ts';
import { isOpen } from '../events/eventSearch.ts';
import { cardOf } from '../members/memberRecords.ts';
import { COMMISSION_BP, splitPot } from './pots.ts';
import { isLive, MIN_BET } from './stakeRules.ts';

const iso = (at: number | undefined) => (at === undefined ? undefined : new Date(at).toISOString());

/** What the bet pays if its outcome wins, with the stakes that face it now; nobody can tell while its pot still fills. */
function prospect(bet: Bet, pots: Pot[], isFilling: boolean) {
  if (isFilling && pots.some(({ kind }) => kind === 'pool')) return { potentialWin: null };
  const shares = pots.flatMap((pot) => splitPot(pot, bet.issue)).filter((share) => share.bet === bet);
  if (!shares.length) return {};
  return {
    potentialWin: shares.reduce((sum, { payout }) => sum + payout, 0),
    potentialCommission: shares.reduce((sum, { commission }) => sum + commission, 0),
  };
}

export function betRecord(world: World, bet: Bet, { withEvent = false } = {}) {
  const event = world.events.find(({ id }) => id === bet.eventId);
  const pots = world.market.potsOn(bet.eventId).filter(({ parts }) => parts.some((part) => part.bet === bet));
  const mine = (pot: Pot) => pot.parts.find((part) => part.bet === bet)?.amount ?? 0;
  const engaged = (kind: Pot['kind']) =>
    pots.filter((pot) => pot.kind === kind).reduce((sum, pot) => sum + mine(pot), 0);
  const matches = (bet.undone ?? pots)
    .filter(({ kind }) => kind === 'duel' || kind === 'cascade')
    .map((pot) => {
      const other = pot.parts.find((part) => part.bet !== bet);
      return {
        id: pot.id,
        amount: mine(pot),
        createdAt: iso(pot.createdAt),
        opponent: other?.bet.isAnonymous ? null : cardOf(world, other?.bet.memberId ?? ''),
      };
    });
  const opponents = [...new Set(matches.flatMap(({ opponent }) => opponent?.id ?? []))].map((id) => {
    const taken = matches.filter(({ opponent }) => opponent?.id === id);
    return { ...taken[0]?.opponent, amountTaken: taken.reduce((sum, { amount }) => sum + amount, 0) };
  });
  return {
    id: bet.id,
    eventId: bet.eventId,
    userId: bet.memberId,
    issue: bet.issue,
    amount: bet.amount,
    amountRefunded: bet.refunded,
    status: bet.status,
    origin: bet.origin ?? 'COMMUNITY',
    groupId: bet.league?.id,
    groupName: bet.league?.name,
    acceptPool: bet.acceptPool,
    amountP2PIntra: engaged('duel') + engaged('lot'),
    amountP2PCascade: engaged('cascade'),
    amountPool: engaged('pool'),
    amountQueued: bet.waiting,
    matches,
    opponents,
    ...(bet.origin === 'CHALLENGE' && { opponentUsername: opponents[0]?.username }),
    participations: pots
      .filter(({ kind }) => kind === 'lot')
      .map(({ parts, settled }) => ({
        status: settled ? 'SETTLED' : 'ACTIVE',
        pot: parts.reduce((sum, { amount }) => sum + amount, 0),
        participantCount: new Set(parts.map((part) => part.bet.memberId)).size,
      })),
    ...prospect(bet, pots, event?.status === 'OPEN' || event?.status === 'POOL_PHASE'),
    winAmount: bet.winAmount,
    createdAt: iso(bet.createdAt),
    updatedAt: iso(bet.updatedAt),
    matchedAt: iso(bet.matchedAt),
    resolvedAt: iso(bet.resolvedAt),
    ...(withEvent && event && { event: eventRecord(world, event) }),
  };
}

/** Which side the member holds on an event, and what that still allows. */
export function myBetsOnEvent(world: World, member: Member, eventId: string) {
  const bets = world.market.betsOn(eventId).filter((bet) => bet.memberId === member.id && isLive(bet) && !bet.origin);
  const outcomes = world.events.find(({ id }) => id === eventId)?.outcomes ?? [];
  const held = bets.find(({ origin }) => !origin)?.issue ?? null;
  return {
    bettedIssue: held,
    blockedIssue: held === 'A' ? 'B' : held === 'B' ? 'A' : null,
    ...(held && { blockedOutcomeIds: outcomes.filter(({ code }) => code !== held).map(({ id }) => id) }),
    canBetOnA: held === null || held === 'A',
    canBetOnB: held === null || held === 'B',
    totalAmount: bets.reduce((sum, { amount }) => sum + amount, 0),
    bets: bets.map(({ id, amount, issue, status, createdAt }) => ({
      id,
      amount,
      issue,
      status,
      createdAt: iso(createdAt),
    })),
  };
}

/** What a stake would win against an equal one. On events of many outcomes it depends on everybody's stakes. */
export function quoteRecord(world: World, event: SandboxEvent, amount: number) {
  const isMarket = event.outcomes.length > 2;
  const answer = {
    amount,
    minAmount: MIN_BET,
    pricingMode: isMarket ? 'MARKET' : 'EVEN_MONEY',
    commissionRateBp: COMMISSION_BP,
  };
  const reason = !isOpen(world, event)
    ? 'EVENT_NOT_OPEN'
    : isMarket
      ? 'MARKET_NOT_DETERMINABLE'
      : Number.isSafeInteger(amount) && amount >= MIN_BET
        ? null
        : 'AMOUNT_BELOW_MINIMUM';
  if (reason) return { ...answer, quote: { kind: 'NOT_AVAILABLE', reason } };
  const grossPot = 2 * amount;
  const commission = Math.floor((grossPot * COMMISSION_BP) / 10_000);
  const netProfit = grossPot - commission - amount;
  return { ...answer, quote: { kind: 'PROJECTED_EVEN_MONEY', grossPot, commission, netProfit } };
}
