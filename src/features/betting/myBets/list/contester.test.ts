import { QueryClient } from '@tanstack/react-query';
import { answerRequests } from '#/core/api/testAnswers';
import { queryKeys } from '#/core/cache/queryKeys';
import { contesterPari } from './contester';

test('a result questioned from a bet is not offered for it on the page of the event', async () => {
  answerRequests(({ url }) => (url === '/events/e1/dispute' ? { body: {} } : { status: 404 }));
  const client = new QueryClient();
  client.setQueryData(queryKeys.events.detail('e1'), { id: 'e1', status: 'RESOLVED' });
  await contesterPari(
    client,
    { id: 'b1', eventId: 'e1', issue: 'A', amount: 1000, status: 'LOST' },
    'Le but était hors-jeu',
  );
  expect(client.getQueryData(queryKeys.events.detail('e1'))).toMatchObject({ disputedAt: expect.any(String) });
  client.clear();
});
