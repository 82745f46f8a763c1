/*
 * Checks that a Skeleton tells a screen reader it is busy and that its band keeps moving with
 * reduced motion switched on. Fake timers step through the crossing, and the band's place is read
 * from its animated style.
 */
import { act, render, screen } from '@testing-library/react-native';
import type { ViewStyle } from 'react-native';
import { getAnimatedStyle } from 'react-native-reanimated';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import '#/i18n/i18n';
import { setSystemSetting } from '#/platform/accessibility/fake';
import { Skeleton } from './Skeleton';

test('the light crosses a block that says it is busy, also where less motion is asked for', async () => {
  jest.useFakeTimers();
  setSystemSetting('reduceMotion', true);
  await render(
    <ThemeProvider>
      <Skeleton />
    </ThemeProvider>,
  );
  expect(screen.getByRole('progressbar', { name: 'Chargement', busy: true })).toBeTruthy();
  const place = () => {
    const { transform } = (getAnimatedStyle as unknown as (view: unknown) => ViewStyle)(
      screen.getByTestId('skeleton-band'),
    );
    return (transform as unknown as [{ translateX: number }])[0].translateX;
  };
  // With progress at 0 the place is 200 * (2 * 0 - 1) = -200.
  expect(place()).toBe(-200);
  await act(() => jest.advanceTimersByTime(1450));
  expect(place()).toBeGreaterThan(150);
  // Each crossing starts from the left again.
  await act(() => jest.advanceTimersByTime(300));
  // In all 1750 ms have passed, so the second crossing of 1500 ms is only about 250 ms old.
  expect(place()).toBeLessThan(-100);
  setSystemSetting('reduceMotion', false);
});
