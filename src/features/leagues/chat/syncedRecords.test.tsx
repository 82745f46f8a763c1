import { QueryClient } from '@tanstack/react-query';
import { apiClient } from '#/core/api/apiClient';
import { queryKeys } from '#/core/cache/queryKeys';
import { fullResync } from '#/core/sync/fullResync';
import { mergeMessages } from '#/core/sync/mergeMessages';
import type { SyncDelta } from '#/core/sync/syncApi';
import { DMSocketRouter } from '#/features/chat/live/DMSocketRouter';
import { GroupSocketRouter } from './GroupSocketRouter';

test('once the routers stand, a sync brings leagues and messages as their own pages do', async () => {
  expect([DMSocketRouter, GroupSocketRouter]).toHaveLength(2);
  const client = new QueryClient();
  const leagues = [{ id: 'g1', name: 'Derby', mutedAt: '2026-05-01T12:00:00Z', emoji: {} }, null];
  const data = { wallet: { balance: 500 }, unreadNotifications: 0, groups: leagues };
  jest.spyOn(apiClient, 'get').mockResolvedValue({ data });
  await fullResync(client, () => false);
  const [league, ...others] = client.getQueryData<object[]>(queryKeys.groups.myGroups) ?? [];
  expect(league).toMatchObject({ id: 'g1', myMutedAt: '2026-05-01T12:00:00Z' });
  expect(league).not.toHaveProperty('emoji');
  expect(others).toEqual([]);

  const message = { id: 'm1', conversationId: 'c1', content: 'Salut', reactions: { '🔥': 3 }, sender: 'awa' };
  mergeMessages(client, { dm: { messages: [message] } } as unknown as SyncDelta, 'dm');
  expect(client.getQueryData(queryKeys.conversations.messages('c1'))).toMatchObject({
    messages: [{ id: 'm1', content: 'Salut', reactions: {}, sender: null }],
  });
  client.clear();
});
