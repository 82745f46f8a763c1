import { QueryClient } from '@tanstack/react-query';
import { queryKeys } from '#/core/cache/queryKeys';
import { refreshAfterCancellation } from './betRefreshes';

test('a cancelled bet leaves all that its league shows of it, and no message is read again', () => {
  const client = new QueryClient();
  const { bets, events, activityOverview, leaderboard, messagesInfinite } = queryKeys.groups;
  const shown = [bets('g'), events('g'), activityOverview('g', 'mostStaked'), [...leaderboard('g'), 'weekly']];
  for (const key of [...shown, messagesInfinite('g')]) client.setQueryData(key, {});
  refreshAfterCancellation(client, 'e');
  const outdated = client.getQueryCache().findAll({ predicate: ({ state }) => state.isInvalidated });
  expect(outdated.map(({ queryKey }) => queryKey)).toEqual(shown);
  client.clear();
});
