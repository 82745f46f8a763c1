import { renderHook, waitFor } from '@testing-library/react-native';
import { answerRequests } from '#/core/api/testAnswers';
import { memberOf, newClient } from '#/core/session/testMember';
import { useGetOrCreateConversation } from './conversationQueries';
import { useConversationRequests } from './requestQueries';
import { useConversation } from './useConversation';

const ofAna = { id: 'c1', participants: [{ id: 'ana', username: 'ana' }], pinnedMessageId: 'm1' };

function useChat(conversationId: string | undefined) {
  const opened = useGetOrCreateConversation(conversationId ? undefined : 'ana').data?.id;
  return useConversation(conversationId ?? opened, 'ana');
}

/** How a chat is opened whose id is known, or isn't. */
async function open(conversationId: string | undefined, holds: (params: Record<string, unknown>) => unknown) {
  const asked: string[] = [];
  answerRequests(({ method, url, params }) => {
    asked.push(`${method} ${url}`);
    if (method === 'post') return { body: ofAna };
    return { body: { data: url === '/conversations' && holds(params ?? {}) ? [ofAna] : [] } };
  });
  const { result } = await renderHook(() => useChat(conversationId), { wrapper: memberOf(newClient()) });
  await waitFor(() => expect(result.current).toMatchObject({ id: 'c1', pinnedMessageId: 'm1' }));
  return asked.filter((one) => one.startsWith('post'));
}

test.each<[string, string | undefined, (params: Record<string, unknown>) => unknown, string[]]>([
  ['a request', 'c1', ({ folder, hidden }) => folder && !hidden, []],
  ['a hidden chat', 'c1', ({ folder, hidden }) => hidden && !folder, []],
  ['a chat that has just begun', undefined, () => false, ['post /conversations/with/ana']],
])('%s is found where it stands, and asked for only without an id', async (_, conversationId, holds, posts) => {
  expect(await open(conversationId, holds)).toEqual(posts);
});

test('a request that can’t be read doesn’t end their list', async () => {
  const all = Array.from({ length: 70 }, (_, place) => ({ id: `c${place}`, lastMessageAt: `at ${place}` }));
  const served = all.map((row, place) => (place === 7 ? null : row));
  answerRequests(({ params: { cursor, limit } }) => {
    const start = cursor ? all.findIndex(({ lastMessageAt }) => lastMessageAt === cursor) + 1 : 0;
    return { body: served.slice(start, start + limit) };
  });
  const { result } = await renderHook(useConversationRequests, { wrapper: memberOf(newClient()) });
  await waitFor(() => expect(result.current.data).toHaveLength(69));
});
