import { act, render, screen, userEvent } from '@testing-library/react-native';
import type { ViewStyle } from 'react-native';
import { getAnimatedStyle } from 'react-native-reanimated';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { CLAIR_V2 as set } from '#/design/tokens/colorSets';
import { setSystemSetting } from '#/platform/accessibility/fake';
import { InterrupteurV2, type InterrupteurV2Props } from './InterrupteurV2';
import { teinteCurseurInterrupteur } from './teinteCurseur';

const onChange = jest.fn();
const interrupteur = (props: Partial<InterrupteurV2Props>) => (
  <ThemeProvider>
    <InterrupteurV2 actif={false} libelle="Sons" onChange={onChange} {...props} />
  </ThemeProvider>
);

const style = (testID: string) =>
  (getAnimatedStyle as unknown as (view: unknown) => ViewStyle)(
    screen.getByTestId(testID, { includeHiddenElements: true }),
  );
const place = () => (style('interrupteur-curseur').transform as unknown as [{ translateX: number }])[0].translateX;

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  setSystemSetting('reduceMotion', false);
  onChange.mockClear();
});

test('it moves when its owner says so, not when it is pressed', async () => {
  await render(interrupteur({}));
  await userEvent
    .setup({ advanceTimers: jest.advanceTimersByTime })
    .press(screen.getByRole('switch', { name: 'Sons' }));
  expect(onChange).toHaveBeenCalledWith(true);
  await act(() => jest.advanceTimersByTime(500));
  expect(place()).toBe(0);

  await screen.rerender(interrupteur({ actif: true }));
  await act(() => jest.advanceTimersByTime(32));
  expect(place()).toBeGreaterThan(0);
  expect(place()).toBeLessThan(20);
  await act(() => jest.advanceTimersByTime(900));
  expect(place()).toBe(20);
  expect(style('interrupteur-curseur').backgroundColor).toBe(set.surEncre);
});

test('with less motion it stands at its end at once', async () => {
  setSystemSetting('reduceMotion', true);
  await render(interrupteur({}));
  await screen.rerender(interrupteur({ actif: true }));
  await act(() => jest.advanceTimersByTime(17));
  expect(place()).toBe(20);
});

test('as a picture it is nothing to a screen reader', async () => {
  await render(interrupteur({ inerte: true }));
  expect(screen.queryByRole('switch')).toBeNull();
  expect(screen.queryByTestId('interrupteur-inerte')).toBeNull();
});

test('the thumb changes colour in the middle of its way', () => {
  expect([9.9, 10, 20].map((x) => teinteCurseurInterrupteur(x, 20, 'eteint', 'allume'))).toEqual([
    'eteint',
    'allume',
    'allume',
  ]);
});
