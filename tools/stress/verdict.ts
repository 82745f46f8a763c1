import { codeErreurApi } from '#/core/api/apiErrors';
import { queryClient } from '#/core/cache/queryClient';
import { balanceQuery } from '#/features/auth/balance';
import { openBetsQuery } from '#/features/betting/queries/betQueries';
import { purse } from '../../sandbox/base/ledger.ts';
import type { World } from '../../sandbox/base/world.ts';
import { betRecord } from '../../sandbox/betting/betRecords.ts';
import { isLive } from '../../sandbox/betting/market.ts';
import type { Wish } from './sheets.ts';

const SHOWN = ['id', 'status', 'amount', 'amountRefunded', 'amountQueued', 'potentialWin'] as const;

const shownOf = (bet: object) => JSON.stringify(SHOWN.map((name) => (bet as Record<string, unknown>)[name] ?? null));

function* faultsOfWish(world: World, { kind, memberId, asked, outcomes }: Wish): Generator<string> {
  const doneFor = kind.doneFor(world, asked);
  const told = outcomes.at(-1);
  if (doneFor.length > 1) yield `was done ${doneFor.length} times`;
  if (doneFor.some((id) => id !== memberId)) yield "went out under another member's name";
  // Whatever stood in the way: such a request asks for something else than the one whose key it carries.
  if (outcomes.some((one) => one.type === 'refused' && codeErreurApi(one.failure) === 'idempotency_key_reused'))
    yield 'went out under the key of another request';
  // It only tells of an earlier request, whose answer was lost.
  const isOldNews = told?.type === 'refused' && codeErreurApi(told.failure) === 'done_before';
  if (isOldNews && doneFor.length === 0) yield 'was called done before, and was not';
  const neverLeft = outcomes.length > 0 && outcomes.every(({ type }) => type === 'offline');
  if (((told?.type === 'refused' && !isOldNews) || neverLeft) && doneFor.length > 0)
    yield `was done, and called ${told?.type}`;
  if (told?.type !== 'done') return;
  if (doneFor.length === 0) yield 'was called done, and was not';
  else yield* kind.faultsOf?.(world, asked, told.answer) ?? [];
}

function* faultsOfCache(world: World, me: string | undefined): Generator<string> {
  if (!me) return yield 'Nobody is signed in at the end.';
  const balance = world.ledger.balance(purse(me));
  const shownBalance = queryClient.getQueryData(balanceQuery.queryKey);
  if (shownBalance !== balance) yield `The app shows a balance of ${shownBalance}, the server holds ${balance}.`;
  const held = world.market.betsOf(me).filter(isLive);
  const expected = held.map((bet) => shownOf(betRecord(world, bet)));
  const shown = (queryClient.getQueryData(openBetsQuery.queryKey) ?? []).map(shownOf);
  const wrong = [...expected.filter((one) => !shown.includes(one)), ...shown.filter((one) => !expected.includes(one))];
  for (const one of wrong) yield `Shown and held bets differ: ${one}`;
  if (queryClient.isFetching() > 0) yield 'The app is still fetching.';
}

/** What is wrong once all is calm again. Throws when the accounts themselves don't add up. */
export function judge(world: World, wishes: readonly Wish[], me: string | undefined) {
  const books = world.market.audit();
  const faults = [
    ...wishes.flatMap((wish, index) => [...faultsOfWish(world, wish)].map((one) => `${wish.name} #${index} ${one}.`)),
    ...faultsOfCache(world, me),
  ];
  return { books, faults };
}

/** What came of the wishes of one kind, in one line. */
export function figuresOf(wishes: readonly Wish[]): string {
  const ended = (type: string | undefined) => wishes.filter(({ outcomes }) => outcomes.at(-1)?.type === type).length;
  const found = wishes.filter(({ outcomes }) => outcomes[0]?.type === 'unknown' && outcomes.at(-1)?.type === 'done');
  return [
    `${wishes.length} wanted: ${ended('done')} done (${found.length} after a lost answer)`,
    ...['refused', 'offline', 'unknown'].map((type) => `${ended(type)} ${type}`),
    `${ended(undefined)} left by signing out`,
  ].join(', ');
}
