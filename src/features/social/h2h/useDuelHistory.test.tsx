import { act } from '@testing-library/react-native';
import { answerRequests } from '#/core/api/testAnswers';
import { queryClient } from '#/core/cache/queryClient';
import { queryKeys } from '#/core/cache/queryKeys';
import { forgetEverything, settle, visit } from '#/features/auth/testGuest';
import { useDuelHistory } from './useDuelHistory';

const seen = jest.fn();
function Reader() {
  seen(useDuelHistory('awa'));
  return null;
}

test('an end that is reached while its page is read again still brings the next page', async () => {
  jest.useFakeTimers();
  forgetEverything();
  const duels = (page: number) => Array.from({ length: 20 }, (_, n) => ({ id: `${page}-${n}`, eventTitle: 'Finale' }));
  answerRequests(async ({ params }) => {
    await new Promise((done) => setTimeout(done, 2000));
    return { body: params?.page > 2 ? [] : duels(params?.page) };
  });
  const yesterday = { updatedAt: Date.now() - 86_400_000 };
  queryClient.setQueryData(queryKeys.h2h.history('awa', { page: 1 }), duels(1), yesterday);
  await visit({ MainFlow: Reader }, [{ name: 'MainFlow' }]);
  expect(seen.mock.lastCall[0].duels).toHaveLength(20);
  await act(async () => seen.mock.lastCall[0].loadMore());
  await settle(3000);
  await settle(3000);
  expect(seen.mock.lastCall[0].duels).toHaveLength(40);
});
