import { act, renderHook, waitFor } from '@testing-library/react-native';
import { answerRequests } from '#/core/api/testAnswers';
import { memberOf, newClient } from '#/core/session/testMember';
import { toast } from '#/core/toast';
import { useConversationMessages } from '#/features/chat/messages/useConversationMessages';
import { i18n } from '#/i18n/i18n';
import { threadInputs } from './threadInputs';
import { useChatRows } from './useChatRows';
import { useJumpToMessage } from './useJumpToMessage';

const message = (id: string) => ({ id, conversationId: 'c1', senderId: 'awa', content: id, createdAt: '2026-01-05' });

const told: string[] = [];
toast.subscribe(({ message: text }) => told.push(text));

test.each([
  ['has just come', ['m1', 'm2'], 'm2', []],
  ['was deleted', ['m1'], undefined, [i18n.t('chat.messageIntrouvable')]],
])('a notification leads into a chat that is loaded whole, to a message that %s', async (_, inChat, lit, texts) => {
  told.length = 0;
  const served = ['m1'];
  answerRequests(() => ({ body: { messages: served.map(message), hasMore: false } }));
  const { result, rerender } = await renderHook(
    ({ scrollToMessageId }: { scrollToMessageId?: string }) => {
      const thread = threadInputs(useConversationMessages('c1'), false);
      const chat = { ...thread, mode: 'dm' as const, currentUserId: 'me', cacheKey: 'c1', scrollToMessageId };
      const rows = useChatRows(chat);
      return { rows, ...useJumpToMessage(chat, rows, { current: null }) };
    },
    { wrapper: memberOf(newClient()), initialProps: {} },
  );
  await waitFor(() => expect(result.current.rows).not.toHaveLength(0));
  served.splice(0, 1, ...inChat);
  await act(async () => rerender({ scrollToMessageId: 'm2' }));
  await waitFor(() => expect([result.current.highlightedId, told]).toEqual([lit, texts]), { timeout: 4000 });
});
