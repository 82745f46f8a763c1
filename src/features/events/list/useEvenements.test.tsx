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

test('a category that had failed is read again without the events of the one before', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
  let politics: unknown = 400;
  answers.set('/events', ({ thematic }) => (thematic === 'SPORT' ? { data: [event('sport')] } : politics));
  const { result, rerender } = await renderHook(
    (categorie: 'SPORT' | 'POLITICS') =>
      useEvenements({ categorie, tri: 'populaires', recherche: '' }, true, Date.now()),
    { wrapper: memberOf(newClient()), initialProps: 'SPORT' },
  );
  const settle = () => act(() => jest.advanceTimersByTimeAsync(5000));
  await settle();
  await rerender('POLITICS');
  await settle();
  politics = new Promise(() => {});
  await act(async () => void result.current.rafraichir());
  await settle();
  expect(result.current).toMatchObject({ chargement: true, transition: false, liste: [] });
});
