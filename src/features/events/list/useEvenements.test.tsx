import { act, renderHook } from '@testing-library/react-native';
import { readMissedAgain } from '#/core/cache/readAgain';
import { memberOf, newClient } from '#/core/session/testMember';
import { answers, event } from '#/features/events/testServer';
import { useEvenements } from './useEvenements';

test('a category stays while its featured event, which had failed, is read again', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
  let popular: unknown = 400;
  answers.set('/events', ({ sortBy }) => (sortBy === 'popularity' ? popular : { data: [event('a')] }));
  const client = newClient();
  const { result } = await renderHook(
    () => useEvenements({ categorie: 'SPORT', tri: 'recents', recherche: '' }, true, Date.now()),
    { wrapper: memberOf(client) },
  );
  const settle = () => act(() => jest.advanceTimersByTimeAsync(5000));
  await settle();
  popular = new Promise(() => {});
  await act(async () => readMissedAgain(client));
  await settle();
  expect(result.current).toMatchObject({ chargement: false, liste: [{ id: 'a' }] });
});
