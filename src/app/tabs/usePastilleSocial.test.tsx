import { renderHook, waitFor } from '@testing-library/react-native';
import { queryKeys } from '#/core/cache/queryKeys';
import { memberOf, newClient } from '#/core/session/testMember';
import { handleUnreadCount } from '#/features/chat/live/dmHandlers';
import { usePastilleSocial } from './usePastilleSocial';

test('the badge counts unread direct messages and received challenges, and follows them', async () => {
  const client = newClient();
  client.setQueryData(
    queryKeys.conversations.all,
    [3, 0, undefined, -1].map((unreadCount, index) => ({
      id: `c${index}`,
      participants: [{ id: 'awa' }],
      unreadCount,
    })),
  );
  client.setQueryData(queryKeys.groups.myGroups, [{ id: 'g', unreadCount: 1 }]);
  const challenge = { status: 'PENDING', toUserId: 'me' };
  client.setQueryData(queryKeys.social.challenges, [
    challenge,
    challenge,
    { ...challenge, toUserId: 'awa' },
    { ...challenge, status: 'DECLINED' },
    { ...challenge, expiresAt: '2026-01-01T00:00:00Z' },
  ]);
  const { result } = await renderHook(usePastilleSocial, { wrapper: memberOf(client) });
  expect(result.current).toBe(5);
  handleUnreadCount(client, { conversationId: 'c1', unreadCount: 4 });
  await waitFor(() => expect(result.current).toBe(9));
});
