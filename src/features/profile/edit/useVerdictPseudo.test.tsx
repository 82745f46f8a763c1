import { act, renderHook } from '@testing-library/react-native';
import { answerRequests, type GivenAnswer } from '#/core/api/testAnswers';
import { later } from '#/core/session/testMember';
import { useVerdictPseudo } from './useVerdictPseudo';

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
});
afterEach(() => jest.useRealTimers());

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test('one check goes out when the typing rests, and a late answer never judges a newer name', async () => {
  const slow = later<GivenAnswer>();
  const asked: string[] = [];
  answerRequests(({ params }) => {
    asked.push(params.username);
    const taken = { available: false, reason: 'taken', suggestions: ['a1', 'a2', 'a3', 'a4'] };
    return params.username === 'libre' ? slow.answer : { body: taken };
  });
  const { result, rerender } = await renderHook((typed: string) => useVerdictPseudo(typed, 'zed'), {
    initialProps: 'li',
  });
  for (const typed of ['lib', 'libr', 'libre']) {
    await wait(300);
    await rerender(typed);
  }
  await wait(350);
  expect(result.current.etat).toBe('verification');

  await rerender('awa');
  await wait(400);
  await slow.arrive({ body: { available: true } });
  expect(result.current).toMatchObject({ etat: 'pris', suggestions: ['a1', 'a2', 'a3'] });
  expect(asked).toEqual(['libre', 'awa']);
});
