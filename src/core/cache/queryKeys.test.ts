import { QueryClient } from '@tanstack/react-query';
import { queryKeys, sharedKeys } from './queryKeys';

test.each([
  ['a period that is missing', queryKeys.events.snapshots('e1'), ['events', 'e1', 'snapshots', '24h']],
  ['a period that is empty', queryKeys.events.snapshots('e1', ''), ['events', 'e1', 'snapshots', '24h']],
  ['no hours', queryKeys.events.trending(0), ['events', 'trending', 6]],
  ['no limit', queryKeys.events.oddsHistory('e1'), ['events', 'e1', 'oddsHistory', 50]],
  ['no sort', queryKeys.groups.activityOverview('g1', null), ['groups', 'g1', 'activity-overview', 'recent']],
  ['an empty sort', queryKeys.groups.activityOverview('g1', ''), ['groups', 'g1', 'activity-overview', '']],
])('%s gives one key', (_, key, expected) => {
  expect(key).toEqual(expected);
});

test('a key reaches what stands under it, and nothing beside it', async () => {
  const client = new QueryClient();
  const { events, wallet } = queryKeys;
  const under = [events.odds('e1'), events.snapshots('e1'), wallet.transactions(), wallet.transactions({ page: 2 })];
  const beside = [events.odds('e2'), events.infinite({}), sharedKeys.openEvents, wallet.overview];
  for (const key of [...under, ...beside]) client.setQueryData(key, 1);

  await client.invalidateQueries({ queryKey: events.detail('e1') });
  await client.invalidateQueries({ queryKey: sharedKeys.walletTransactions });

  const isStale = (key: readonly unknown[]) => client.getQueryState(key)?.isInvalidated;
  expect(under.map(isStale)).toEqual(under.map(() => true));
  expect(beside.map(isStale)).toEqual(beside.map(() => false));
});
