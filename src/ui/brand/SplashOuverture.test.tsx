import { act, render } from '@testing-library/react-native';
import { setSystemSetting } from '#/platform/accessibility/fake';
import { DUREE_SPLASH } from './etatSplash';
import { SplashOuverture } from './SplashOuverture';

jest.useFakeTimers();

test.each([
  { name: 'waits for the launch picture to go', ouvert: false, after: 10 * DUREE_SPLASH, told: 0 },
  { name: 'is skipped when signed out', ouvert: true, revelation: false, after: 0, told: 1 },
  { name: 'is skipped under reduced motion', ouvert: true, reduced: true, after: 0, told: 1 },
  { name: 'has not ended halfway', ouvert: true, after: DUREE_SPLASH / 2, told: 0 },
  { name: 'tells once that it has ended', ouvert: true, after: 2 * DUREE_SPLASH, told: 1 },
])('the opening $name', async ({ ouvert, revelation, reduced = false, after, told }) => {
  await act(() => setSystemSetting('reduceMotion', reduced));
  const onFini = jest.fn();
  await render(<SplashOuverture ouvert={ouvert} revelation={revelation} onFini={onFini} />);
  await act(() => jest.advanceTimersByTimeAsync(after));
  expect(onFini).toHaveBeenCalledTimes(told);
});
