import { QueryClient } from '@tanstack/react-query';
import { nouvelleSession } from '#/core/session/generation';
import { patchCaches } from './optimistic';
import { patchQueries, patchQuery } from './patchQuery';

interface Chat {
  unread: number;
  muted?: boolean;
}

const [list, one] = [['chats'], ['chats', 'awa']];
const mute = (chat: Chat) => ({ ...chat, muted: true });
const clients: QueryClient[] = [];

afterEach(() => {
  for (const client of clients.splice(0)) client.clear();
});

async function muteAhead() {
  const client = new QueryClient();
  clients.push(client);
  client.setQueryData(list, { unread: 3 });
  client.setQueryData(one, { unread: 1 });
  const undo = await patchCaches(client, [list], () => patchQueries(client, list, mute));
  const shown = () => [list, one].map((key) => client.getQueryData<Chat>(key));
  expect(shown()).toEqual([
    { unread: 3, muted: true },
    { unread: 1, muted: true },
  ]);
  return { client, undo, shown };
}

test('a change that the server refuses is taken back wherever it was shown', async () => {
  const { undo, shown } = await muteAhead();
  undo();
  expect(shown()).toEqual([{ unread: 3 }, { unread: 1 }]);
});

test('what was pushed meanwhile stays, and all is read again', async () => {
  const { client, undo, shown } = await muteAhead();
  patchQuery<Chat>(client, list, (chat) => ({ ...chat, unread: 4 }));
  undo();
  expect(shown()).toEqual([{ unread: 4, muted: true }, { unread: 1 }]);
  expect([list, one].map((key) => client.getQueryState(key)?.isInvalidated)).toEqual([true, true]);
});

test('the next member keeps what is theirs', async () => {
  const { client, undo, shown } = await muteAhead();
  nouvelleSession();
  client.clear();
  client.setQueryData(list, { unread: 9, muted: true });
  undo();
  expect(shown()).toEqual([{ unread: 9, muted: true }, undefined]);
  expect(client.getQueryState(list)?.isInvalidated).toBe(false);
});

test('an answer from before the change never hides it', async () => {
  const { client } = await muteAhead();
  let arrive = (_: Chat) => {};
  const fetching = client
    .fetchQuery({
      queryKey: one,
      queryFn: () =>
        new Promise<Chat>((resolve) => {
          arrive = resolve;
        }),
    })
    .catch(() => {});
  await patchCaches(client, [one], () => patchQuery<Chat>(client, one, (chat) => ({ ...chat, unread: 0 })));
  arrive({ unread: 1 });
  await fetching;
  expect(client.getQueryData(one)).toEqual({ unread: 0, muted: true });
  // It was read for a reason, which the change has not taken away.
  expect(client.getQueryState(one)?.isInvalidated).toBe(true);
});
