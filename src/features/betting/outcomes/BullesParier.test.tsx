import { render, screen, userEvent } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { CLAIR_V2, SOMBRE_V2 } from '#/design/tokens/colorSets';
import { COMPOSANTS_V2 } from '#/design/tokens/layout';
import '#/i18n/i18n';
import { calque, couleursDeCamp } from '#/design/color/couleursDeCamp';
import { BullesParier } from './BullesParier';

const bulles = [
  { code: 'A', libelle: 'Oui', droite: '62 %' },
  { code: 'B', libelle: 'Non', fermee: true },
];
const moi = { id: 'noor', pseudo: 'noor' };
const show = (props?: Partial<ComponentProps<typeof BullesParier>>) =>
  render(<BullesParier accessibilityLabel="Ton camp" bulles={bulles} {...props} />, { wrapper: ThemeProvider });
const fill = (code: string) => StyleSheet.flatten(screen.getByTestId(`corps-${code}`).props.style).backgroundColor;
const lift = () => StyleSheet.flatten(screen.getByLabelText('Ton camp').props.style).marginTop;

test('two tints in turn; more contrast changes the ink alone', () => {
  const colours = [0, 1, 2, 3].map((rang) => couleursDeCamp(rang, SOMBRE_V2));
  expect([colours[2], colours[3]]).toEqual([colours[0], colours[1]]);
  expect(colours[0]).not.toEqual(colours[1]);
  const strong = couleursDeCamp(0, SOMBRE_V2, 'choisi', true);
  expect(strong).toEqual({ ...couleursDeCamp(0, SOMBRE_V2, 'choisi'), encre: SOMBRE_V2.texte });
  expect(calque('#1A2B3C', 0.16)).toBe('rgba(26, 43, 60, 0.16)');
});

test('a press asks for its outcome; a closed one can’t be chosen, but keeps its colours once it was', async () => {
  const onChoisir = jest.fn();
  const { rerender } = await show({ onChoisir });
  await userEvent.press(screen.getByRole('radio', { name: 'Oui, 62 %' }));
  await userEvent.press(screen.getByRole('radio', { name: 'Non, fermée aux paris', disabled: true }));
  expect(onChoisir.mock.calls).toEqual([['A']]);
  expect(fill('B')).toBe(CLAIR_V2.secondaire);
  await rerender(<BullesParier accessibilityLabel="Ton camp" bulles={bulles} choisie="B" />);
  expect(fill('B')).toBe(couleursDeCamp(1, CLAIR_V2, 'choisi').fond);
  expect(screen.getByRole('radio', { checked: true })).toHaveProp('testID', 'bulle-B');
  expect(screen.getAllByRole('radio', { disabled: true })).toHaveLength(1);
});

test('the member sits on the chosen outcome alone', async () => {
  await show({ moi, choisie: 'A' });
  expect(lift()).toBe(COMPOSANTS_V2.perche.remontee);
  expect(screen.getAllByLabelText('noor', { includeHiddenElements: true })).toHaveLength(1);
  await show({ moi, choisie: 'C' });
  expect(screen.queryByLabelText('noor', { includeHiddenElements: true })).toBeNull();
});
