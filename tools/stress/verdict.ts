import { queryClient } from '#/core/cache/queryClient';
import { purse } from '../../sandbox/base/ledger.ts';
import type { Bet } from '../../sandbox/base/types.ts';
import type { World } from '../../sandbox/base/world.ts';
import { betRecord } from '../../sandbox/betting/betRecords.ts';
import { isLive } from '../../sandbox/betting/market.ts';
import type { Bettor, Cancellation, Intention } from './bettor.ts';

const LISTED = 100;
const SHOWN = ['id', 'status', 'amount', 'amountRefunded', 'amountQueued', 'potentialWin'] as const;

const shownOf = (bet: object) => JSON.stringify(SHOWN.map((name) => (bet as Record<string, unknown>)[name] ?? null));

function* faultsOfIntention({ memberId, amount, results }: Intention, placed: readonly Bet[]): Generator<string> {
  const told = results.at(-1);
  const name = `The bet of ${amount}`;
  if (placed.length > 1) yield `${name} was charged ${placed.length} times.`;
  if (placed.some((bet) => bet.memberId !== memberId)) yield `${name} went out under another member's name.`;
  if (told?.type === 'refus' && placed.length > 0) yield `${name} was placed, and called refused (${told.raison}).`;
  if (told && 'betId' in told && placed[0]?.id !== told.betId) yield `${name} was called placed, and was not.`;
}

function* faultsOfCancellation(world: World, { betId, isConfirmed }: Cancellation): Generator<string> {
  const bet = world.members.flatMap(({ id }) => world.market.betsOf(id)).find(({ id }) => id === betId);
  if (!bet) return yield `The cancelled bet ${betId} is unknown.`;
  if (isConfirmed && bet.status !== 'CANCELLED') yield `Bet ${betId} was called cancelled, and is ${bet.status}.`;
  const refunds = world.ledger
    .ofMember(bet.memberId)
    .filter((movement) => movement.betId === betId && movement.type === 'BET_REFUNDED');
  if (bet.status === 'CANCELLED' && refunds.length !== 1) yield `Bet ${betId} was refunded ${refunds.length} times.`;
}

function* faultsOfCache(world: World, bettor: Bettor): Generator<string> {
  const me = bettor.memberId();
  if (!me) return yield 'Nobody is signed in at the end.';
  const balance = world.ledger.balance(purse(me));
  if (bettor.balance() !== balance)
    yield `The app shows a balance of ${bettor.balance()}, the server holds ${balance}.`;
  const held = world.market.betsOf(me).filter(isLive).toReversed().slice(0, LISTED);
  const expected = held.map((bet) => shownOf(betRecord(world, bet)));
  const shown = bettor.openBets().map(shownOf);
  const wrong = [...expected.filter((one) => !shown.includes(one)), ...shown.filter((one) => !expected.includes(one))];
  for (const one of wrong) yield `Shown and held bets differ: ${one}`;
  if (queryClient.isFetching() > 0) yield 'The app is still fetching.';
}

/** What is wrong once all is calm again. Throws when the accounts themselves don't add up. */
export function judge(world: World, bettor: Bettor) {
  const books = world.market.audit();
  const byAmount = Map.groupBy(
    world.members.flatMap(({ id }) => world.market.betsOf(id)),
    ({ amount }) => amount,
  );
  const faults = [
    ...bettor.intentions.flatMap((one) => [...faultsOfIntention(one, byAmount.get(one.amount) ?? [])]),
    ...bettor.cancellations.flatMap((one) => [...faultsOfCancellation(world, one)]),
    ...faultsOfCache(world, bettor),
  ];
  return { books, faults };
}
