import { act, renderHook } from '@testing-library/react-native';
import { memberOf, newClient } from '#/core/session/testMember';
import { answers, asked } from '#/features/events/testServer';
import { matchChatKeys, useDeleteMatchReaction, useMatchMessages, useSendMatchMessage } from './useMatchChat';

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
