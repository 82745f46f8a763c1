import { QueryClientProvider } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { queryKeys } from '#/core/cache/queryKeys';
import { SessionContext } from '#/core/session/SessionContext';
import { SocketProvider } from '#/core/socket/SocketProvider';
import { unreadCounted } from '#/features/chat/conversations/useUnreadUpdates';
import { newClient } from '#/features/events/testMember';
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
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>
      <SessionContext value={{ isAuthenticated: true, token: null, user: { id: 'me' } }}>
        <SocketProvider>{children}</SocketProvider>
      </SessionContext>
    </QueryClientProvider>
  );
  const { result } = await renderHook(usePastilleSocial, { wrapper });
  expect(result.current).toBe(5);
  unreadCounted(client, { conversationId: 'c1', unreadCount: 4 });
  await waitFor(() => expect(result.current).toBe(9));
});
