import type { Bet, Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { countOr, fold } from '../events/eventSearch.ts';
import { isLive } from './stakeRules.ts';

type BetQuery = Partial<
  Record<'status' | 'eventId' | 'q' | 'createdAfter' | 'minAmount' | 'maxAmount' | 'orderBy' | 'page' | 'limit', string>
>;

const numberOr = (text: string | undefined, fallback: number) => (text ? Number(text) : fallback);

const SORTS: Record<string, (bet: Bet) => number> = {
  createdAt: ({ createdAt }) => createdAt,
  updatedAt: ({ updatedAt }) => updatedAt,
  amount: ({ amount }) => amount,
};

/** One page of a member's bets, the newest first unless asked otherwise; without a status the open ones. */
export function searchBets(world: World, member: Member, query: BetQuery) {
  const statuses = query.status?.split(',');
  const wanted = fold(query.q ?? '').trim();
  const textOf = ({ eventId }: Bet) => {
    const event = world.events.find(({ id }) => id === eventId);
    return fold([event?.title, ...(event?.outcomes ?? []).map(({ label }) => label)].join(' '));
  };
  const [field = '', direction] = (query.orderBy ?? '').split(':');
  const value = SORTS[field] ?? SORTS.createdAt;
  const found = world.market
    .betsOf(member.id)
    .filter(
      (bet) =>
        (statuses ? statuses.includes(bet.status) : isLive(bet)) &&
        (!query.eventId || bet.eventId === query.eventId) &&
        (!wanted || textOf(bet).includes(wanted)) &&
        bet.createdAt >= (query.createdAfter ? Date.parse(query.createdAfter) : 0) &&
        bet.amount >= numberOr(query.minAmount, 0) &&
        bet.amount <= numberOr(query.maxAmount, Number.POSITIVE_INFINITY),
    )
    .toReversed()
    .sort((one, other) => (value?.(other) ?? 0) - (value?.(one) ?? 0));
  if (direction === 'asc') found.reverse();
  const limit = countOr(query.limit, 50) || 1;
  const page = Math.max(1, countOr(query.page, 1, Number.MAX_SAFE_INTEGER));
  return {
    bets: found.slice((page - 1) * limit, page * limit),
    meta: { total: found.length, page, limit, totalPages: Math.max(1, Math.ceil(found.length / limit)) },
  };
}
