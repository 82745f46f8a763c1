import { act, render, screen, userEvent } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import { getAnimatedStyle } from 'react-native-reanimated';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { setSystemSetting } from '#/platform/accessibility/fake';
import { COURSE } from './Interrupteur';
import { OngletsSoulignes } from './OngletsSoulignes';
import { RangeeInterrupteur } from './RangeeInterrupteur';
import { RangeePuces } from './RangeePuces';
import { Segments } from './Segments';

const onChange = jest.fn();
const avecTheme = (view: ReactNode) => <ThemeProvider>{view}</ThemeProvider>;
const OPTIONS = [
  { cle: 'tout', libelle: 'Tout' },
  { cle: 'amis', libelle: 'Amis', compte: 0 },
];

beforeEach(() => onChange.mockClear());
afterEach(() => jest.useRealTimers());

test.each([
  ['button', { selected: true }, <RangeePuces key="p" onChange={onChange} options={OPTIONS} valeur="amis" />],
  ['tab', { selected: true }, <OngletsSoulignes actif="amis" key="o" onChange={onChange} onglets={OPTIONS} />],
] as const)('a count of 0 is said, and the chosen %s can be pressed again', async (role, etat, view) => {
  await render(avecTheme(view));
  await userEvent.press(screen.getByRole(role, { name: 'Amis, 0', ...etat }));
  expect(onChange).toHaveBeenCalledWith('amis');
});

test.each([
  [true, 'radiogroup', 'radio', { checked: true }],
  [false, 'tablist', 'tab', { selected: true }],
] as const)('segments that are a choice (%p) make a %s', async (choix, groupe, role, etat) => {
  const segments = (
    <Segments accessibilityLabel="Qui" actif="tout" choix={choix} onChange={onChange} options={OPTIONS} testID="qui" />
  );
  await render(avecTheme(segments));
  expect(screen.getByLabelText('Qui').props.accessibilityRole).toBe(groupe);
  expect(screen.getByRole(role, { name: 'Tout', ...etat }).props.testID).toBe('qui-tout');
  await userEvent.press(screen.getByTestId('qui-amis'));
  expect(onChange).toHaveBeenCalledWith('amis');
});

const reglage = (actif: boolean, desactive = false) =>
  avecTheme(
    <RangeeInterrupteur actif={actif} desactive={desactive} description="Ici" onChange={onChange} titre="Sons" />,
  );

test('a disabled setting says so and stays as it is', async () => {
  await render(reglage(true, true));
  await userEvent.press(screen.getByRole('switch', { name: 'Sons. Ici', checked: true, disabled: true }));
  expect(onChange).not.toHaveBeenCalled();
});

test('the thumb slides, also where less motion is asked for', async () => {
  jest.useFakeTimers();
  setSystemSetting('reduceMotion', true);
  await render(reglage(false));
  await screen.rerender(reglage(true));
  const place = () => {
    const curseur = screen.getByTestId('interrupteur-r-curseur', { includeHiddenElements: true });
    const { transform } = (getAnimatedStyle as unknown as (view: unknown) => ViewStyle)(curseur);
    return (transform as unknown as [{ translateX: number }])[0].translateX;
  };
  await act(() => jest.advanceTimersByTime(100));
  expect(place()).toBeGreaterThan(0);
  expect(place()).toBeLessThan(COURSE);
  await act(() => jest.advanceTimersByTime(150));
  expect(place()).toBe(COURSE);
  setSystemSetting('reduceMotion', false);
});
