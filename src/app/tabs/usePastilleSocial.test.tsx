import { renderHook, waitFor } from '@testing-library/react-native';
import { queryKeys } from '#/core/cache/queryKeys';
import { memberOf, newClient } from '#/core/session/testMember';
import { unreadCounted } from '#/features/chat/conversations/useUnreadUpdates';
import { usePastilleSocial } from './usePastilleSocial';

test('the badge counts unread messages and received challenges, and follows them', async () => {
  const client = newClient();
  client.setQueryData(
    queryKeys.conversations.all,
    [3, 0, undefined, -1].map((unreadCount, index) => ({ id: `c${index}`, unreadCount })),
  );
  const challenge = { status: 'PENDING', toUserId: 'me' };
  client.setQueryData(queryKeys.social.challenges, [
    challenge,
    challenge,
    { ...challenge, toUserId: 'awa' },
    { ...challenge, status: 'DECLINED' },
  ]);
  const { result } = await renderHook(usePastilleSocial, { wrapper: memberOf(client) });
  expect(result.current).toBe(5);
  unreadCounted(client, { conversationId: 'c1', unreadCount: 4 });
  await waitFor(() => expect(result.current).toBe(9));
});
