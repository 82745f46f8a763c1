import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import { getAnimatedStyle } from 'react-native-reanimated';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import '#/i18n/i18n';
import { setSystemSetting } from '#/platform/accessibility/fake';
import { Bascule, COURSE } from './Bascule';
import { Button } from './Button';
import { CustomSlider } from './CustomSlider';
import { LoadingDots } from './LoadingDots';

const avecTheme = (view: ReactNode) => <ThemeProvider>{view}</ThemeProvider>;
const style = (testID: string) =>
  (getAnimatedStyle as unknown as (view: unknown) => ViewStyle)(screen.getAllByTestId(testID)[0]);

afterEach(() => {
  jest.useRealTimers();
  setSystemSetting('reduceMotion', false);
});

test('the slider proposes steps, and a screen reader may ask beyond the end', async () => {
  const onValueChange = jest.fn();
  const curseur = { libelleValeur: 'Cote', maximumValue: 500, minimumValue: 100, onValueChange, step: 10 };
  await render(avecTheme(<CustomSlider {...curseur} formatVocal={(cote) => `${cote} %`} value={100} />));
  await userEvent.press(screen.getByRole('button', { name: /^Diminuer.*Cote$/, disabled: true }));
  expect(onValueChange).not.toHaveBeenCalled();
  await userEvent.press(screen.getByRole('button', { name: /^Augmenter.*Cote$/ }));
  const piste = screen.getByRole('adjustable', {
    name: 'Cote',
    value: { min: 100, max: 500, now: 100, text: '100 %' },
  });
  for (const actionName of ['decrement', 'increment', 'activate']) {
    await fireEvent(piste, 'accessibilityAction', { nativeEvent: { actionName } });
  }
  expect(onValueChange.mock.calls).toEqual([[110], [100], [110]]);
});

test('a busy button shows that it loads and takes no press', async () => {
  const onPress = jest.fn();
  await render(avecTheme(<Button loading onPress={onPress} title="Ouvrir" />));
  await userEvent.press(screen.getByRole('button', { name: 'Ouvrir', disabled: true }));
  expect(onPress).not.toHaveBeenCalled();
  expect(screen.getByLabelText('Chargement')).toBeTruthy();
  await screen.rerender(avecTheme(<Button onPress={onPress} title="Ouvrir" />));
  await userEvent.press(screen.getByText('Ouvrir'));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('the switch moves when its owner says so, not when it is pressed', async () => {
  jest.useFakeTimers();
  const onValueChange = jest.fn();
  const bascule = (value: boolean) =>
    avecTheme(<Bascule accessibilityLabel="Mur" onValueChange={onValueChange} value={value} />);
  const place = () => (style('bascule-bouton').transform as unknown as [{ translateX: number }])[0].translateX;
  await render(bascule(false));
  await userEvent.setup({ advanceTimers: jest.advanceTimersByTime }).press(screen.getByRole('switch', { name: 'Mur' }));
  expect(onValueChange).toHaveBeenCalledWith(true);
  await act(() => jest.advanceTimersByTime(500));
  expect(place()).toBe(0);
  await screen.rerender(bascule(true));
  await act(() => jest.advanceTimersByTime(100));
  expect(place()).toBeGreaterThan(0);
  expect(place()).toBeLessThan(COURSE);
  await act(() => jest.advanceTimersByTime(150));
  expect(place()).toBe(COURSE);

  await act(() => setSystemSetting('reduceMotion', true));
  await screen.rerender(bascule(false));
  await act(() => jest.advanceTimersByTime(17));
  expect(place()).toBe(0);
});

test('the dots pulse also where less motion is asked for', async () => {
  jest.useFakeTimers();
  setSystemSetting('reduceMotion', true);
  await render(avecTheme(<LoadingDots />));
  await act(() => jest.advanceTimersByTime(225));
  expect(style('loading-dot').opacity).toBeGreaterThan(0.5);
  await act(() => jest.advanceTimersByTime(675));
  expect(style('loading-dot').opacity).toBeLessThan(0.5);
});
