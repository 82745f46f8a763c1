import { QueryClient } from '@tanstack/react-query';
import { serveTheClient } from '#/core/api/testServer';
import { queryKeys } from '#/core/cache/queryKeys';
import { nouvelleSession } from '#/core/session/generation';
import { prefetchAfterLogin } from './prefetchAfterLogin';

const server = serveTheClient();
const client = new QueryClient();
const { all, messagesInfinite } = queryKeys.conversations;

beforeEach(() => {
  client.clear();
  server.answer = ({ route }) => ({
    status: 200,
    body: /(conversations|my)$/.test(route)
      ? ['c1', 'c2', 'c3', 'c4'].map((id) => ({ id, name: id }))
      : { messages: [] },
  });
});
afterEach(() => client.clear());

test('the first three chats and two leagues have their messages, unless they had some before', async () => {
  client.setQueryData(messagesInfinite('c2'), { pages: [], pageParams: [] });
  await prefetchAfterLogin(client);
  expect(server.routes().sort()).toEqual([
    'GET /conversations',
    'GET /conversations/c1/messages?limit=30',
    'GET /conversations/c3/messages?limit=30',
    'GET /groups/c1/messages?limit=30',
    'GET /groups/c2/messages?limit=30',
    'GET /groups/my',
  ]);
  expect(client.getQueryData(messagesInfinite('c3'))).toMatchObject({ pages: [{ messages: [] }] });
});

test('a sign-out ends it', async () => {
  const { answer } = server;
  server.answer = (call) => {
    nouvelleSession();
    client.clear();
    return answer(call);
  };
  await prefetchAfterLogin(client);
  expect(server.routes()).toEqual(['GET /conversations']);
  expect(client.getQueryData(all)).toBeUndefined();
});
