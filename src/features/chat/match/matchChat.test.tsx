import { act, renderHook, waitFor } from '@testing-library/react-native';
import { answerRequests, type GivenAnswer } from '#/core/api/testAnswers';
import { later, memberOf, newClient } from '#/core/session/testMember';
import { answers, asked } from '#/features/events/testServer';
import {
  matchChatKeys,
  useDeleteMatchReaction,
  useMatchMessages,
  useMatchReactions,
  useSendMatchMessage,
  useSendMatchReaction,
} from './useMatchChat';

test('what is sent joins the chat once the server has it', async () => {
  const client = newClient();
  client.setDefaultOptions({ mutations: { gcTime: Number.POSITIVE_INFINITY } });
  answers.set('/matches/m1/messages', () => ({ id: 'x1', content: 'Salut' }));
  const { result } = await renderHook(
    () => ({ read: useMatchMessages(''), send: useSendMatchMessage('m1'), remove: useDeleteMatchReaction('m1') }),
    { wrapper: memberOf(client) },
  );
  expect([asked, result.current.read.data]).toEqual([[], undefined]);
  await act(() => result.current.send.mutateAsync('Salut'));
  expect(client.getQueryData(matchChatKeys.messages('m1'))).toEqual({
    messages: [{ id: 'x1', content: 'Salut' }],
    hasMore: false,
  });
  await act(() => result.current.send.mutateAsync('Salut'));
  expect(client.getQueryData(matchChatKeys.messages('m1'))).toHaveProperty('messages.length', 2);
  await act(() => result.current.remove.mutateAsync('r1'));
  expect(client.getQueryData(matchChatKeys.reactions('m1'))).toEqual([]);

  answers.set('/matches/m1/messages', () => 500);
  const failure = await act(() => result.current.send.mutateAsync('Salut').catch((error: Error) => error.message));
  expect(failure).toBe("Une erreur inattendue s'est produite");
});

test('a reaction outlasts a reading that was on its way', async () => {
  const client = newClient();
  const served: object[] = [];
  const { answer: late, arrive } = later<GivenAnswer>();
  answerRequests(({ method }) => {
    if (method === 'get') return served.length > 0 ? { body: served } : late;
    served.push({ id: 'r1' });
    return { body: served[0] };
  });
  const { result } = await renderHook(() => ({ read: useMatchReactions('m2'), react: useSendMatchReaction('m2') }), {
    wrapper: memberOf(client),
  });
  await act(() => result.current.react.mutateAsync({ type: 'EMOJI', content: '🔥' }));
  await arrive({ body: [] });
  await waitFor(() => expect([result.current.read.isFetching, result.current.read.data]).toEqual([false, served]));
});
