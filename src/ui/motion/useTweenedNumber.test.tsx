import { act, renderHook } from '@testing-library/react-native';
import { useTweenedNumber } from './useTweenedNumber';

beforeEach(() => jest.useFakeTimers());
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

const suivre = async (cible: number, duree?: number) => {
  const { result, rerender } = await renderHook(
    ({ cible, reduit = false }: { cible: number; reduit?: boolean }) => useTweenedNumber(cible, reduit, duree),
    { initialProps: { cible } },
  );
  return { montre: () => result.current, vers: (cible: number, reduit = false) => rerender({ cible, reduit }) };
};

test('a figure glides to its new value, and turns round from where it is', async () => {
  const { montre, vers } = await suivre(100);
  expect(montre()).toBe(100);
  await vers(200);
  await wait(150);
  const enRoute = montre();
  expect(enRoute).toBeGreaterThan(180);
  expect(enRoute).toBeLessThan(190);
  await vers(50);
  expect(montre()).toBe(enRoute);
  await wait(100);
  expect(montre()).toBeLessThan(enRoute);
  await wait(250);
  expect(montre()).toBe(50);
});

test('with less motion it jumps, also out of a glide', async () => {
  const { montre, vers } = await suivre(0);
  await vers(100);
  await wait(50);
  await vers(100, true);
  expect(montre()).toBe(100);
  await vers(100);
  await wait(50);
  expect(montre()).toBe(100);
});

test('without a duration it is there with the next frame', async () => {
  const { montre, vers } = await suivre(0, 0);
  await vers(7);
  await wait(17);
  expect(montre()).toBe(7);
});
