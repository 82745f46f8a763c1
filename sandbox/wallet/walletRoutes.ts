import { Hono } from 'hono';
import { signedIn } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { countOr, fold } from '../events/eventSearch.ts';
import { FAMILY_OF, statementOf, type Transaction } from './statement.ts';
import { walletOverview, walletStats } from './walletRecords.ts';

function pageOf(
  statement: Transaction[],
  { q = '', startDate = '', family, ...paging }: Record<string, string | undefined>,
) {
  const words = fold(q).split(/\s+/);
  const found = statement.filter(({ createdAt, eventTitle, description, reference }) => {
    const searched = fold([eventTitle, description, reference].join(' '));
    return createdAt >= startDate && words.every((word) => searched.includes(word));
  });
  // Whatever family is chosen: they stand on the chips that choose it.
  const countsByFamily = { BETS: 0, GAINS: 0, CASH: 0, BONUS: 0, SHOP: 0 };
  for (const { type } of found) countsByFamily[FAMILY_OF[type]] += 1;
  const listed = found.filter(({ type }) => !family || FAMILY_OF[type] === family);
  const offset = countOr(paging.offset, 0, listed.length);
  const limit = countOr(paging.limit, 20);
  return {
    data: listed.slice(offset, offset + limit),
    meta: { total: listed.length, offset, limit, hasMore: offset + limit < listed.length },
    countsByFamily,
  };
}

export const walletRoutes = (world: World) =>
  new Hono()
    .get('/wallet/overview', (c) => c.json(walletOverview(world, signedIn(world, c))))
    .get('/wallet/stats', (c) => c.json(walletStats(world, signedIn(world, c))))
    .get('/wallet/transactions/filter', (c) => c.json(pageOf(statementOf(world, signedIn(world, c)), c.req.query())));
