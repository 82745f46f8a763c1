import { setTimeout as pause } from 'node:timers/promises';
import { act, renderHook } from '@testing-library/react-native';
import { answerRequests } from '#/core/api/testAnswers';
import { memberOf, newClient } from '#/core/session/testMember';
import { useComposerBanner } from './useComposerBanner';

const chatWith = (name: string) => ({
  id: `with-${name}`,
  participants: [{ id: name, username: name }],
  updatedAt: '2026-01-01T10:00:00Z',
});
const strangers = (count: number) => Array.from({ length: count }, (_, place) => chatWith(`s${place}`));
const ANA_BLOCKED = [{ id: 'b', user: { id: 'ana', username: 'ana' } }];

test.each<[string, boolean, { chats?: object[]; requests?: object[]; blocked?: object[] | 'unreadable' }]>([
  ['a friend', false, { chats: [chatWith('ana')] }],
  ['somebody blocked', true, { chats: [chatWith('ana')], blocked: ANA_BLOCKED }],
  ['a friend, while nobody can say who is blocked,', false, { chats: [chatWith('ana')], blocked: 'unreadable' }],
  ['a new acquaintance', false, { requests: strangers(49) }],
  ['who may stand on a further page of requests', true, { requests: strangers(50) }],
])('%s is kept from learning that they were read: %s', async (_case, expected, { chats, requests, blocked = [] }) => {
  answerRequests(({ url = '', params }) => {
    if (url.endsWith('/blocked')) return blocked === 'unreadable' ? { status: 403 } : { body: blocked };
    return { body: { data: (params?.folder === 'REQUESTS' ? requests : !params?.folder && chats) || [] } };
  });
  const client = newClient();
  const said: boolean[] = [];
  await renderHook(
    () => said.push(useComposerBanner({ friendId: 'ana', friendUsername: 'ana' }, 'with-ana', () => {}).isSecret),
    { wrapper: memberOf(client) },
  );
  // One answer may lead to the next question.
  for (let quiet = 0; quiet < 4; quiet = client.isFetching() ? 0 : quiet + 1) await act(() => pause(5));
  expect([said[0], said.at(-1)]).toEqual([true, expected]);
});
