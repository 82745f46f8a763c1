import { render, screen, userEvent } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { CLAIR_V2 } from '#/design/tokens/colorSets';
import { COMPOSANTS_V2 } from '#/design/tokens/layout';
import { BullesIssue } from './BullesIssue';

const joueurs = ['awa', 'karim', 'lea', 'marc', 'nora'].map((pseudo) => ({ id: pseudo, pseudo }));
const issues = [
  { code: 'OUI', libelle: 'Oui', part: 130, mention: 'en tête' },
  { code: 'NON', libelle: 'Non', part: -5, joueurs: [] },
  { code: 'NUL', libelle: 'Nul' },
];

const show = (props?: Partial<ComponentProps<typeof BullesIssue>>) =>
  render(
    <ThemeProvider>
      <BullesIssue issues={issues} {...props} />
    </ThemeProvider>,
  );
const look = (code: string) => StyleSheet.flatten(screen.getByTestId(`bulle-issue-${code}`).props.style);

test('each outcome is read as one sentence, its share between 0 and 100', async () => {
  await show({ toi: 'NON' });
  expect(screen.getByLabelText('Oui, 100\u202f%, en tête')).toBeOnTheScreen();
  expect(screen.getByLabelText('Non, 0\u202f%, Toi')).toBeOnTheScreen();
  expect(screen.getByLabelText('Nul, 0\u202f%')).toBeOnTheScreen();
  expect(screen.getAllByTestId('bulle-toi')).toHaveLength(1);
  expect(screen.queryAllByRole('button')).toHaveLength(0);
});

test('a press chooses, and the chosen one says so', async () => {
  const onChoisir = jest.fn();
  await show({ choisie: 'NON', onChoisir });
  expect(screen.getByRole('button', { selected: true })).toHaveProp('testID', 'bulle-issue-NON');
  await userEvent.press(screen.getByTestId('bulle-issue-OUI'));
  expect(onChoisir).toHaveBeenCalledWith('OUI');
});

test('a strong outcome keeps its ink whatever its tint', async () => {
  await show({
    forte: 'OUI',
    couleurs: new Map([
      ['OUI', 'maison'],
      ['NON', 'maison'],
    ]),
  });
  expect(look('OUI').backgroundColor).toBe(CLAIR_V2.encre);
  expect(look('NON').backgroundColor).toBe(CLAIR_V2.secondaire);
});

test('members perch on an outcome, those beyond three as a number', async () => {
  await show({ issues: [{ code: 'OUI', libelle: 'Oui', part: 60, joueurs }] });
  expect(screen.getByText('+2', { includeHiddenElements: true })).toBeOnTheScreen();
  const row = screen.getByTestId('bulle-issue-OUI').parent?.parent;
  expect(StyleSheet.flatten(row?.props.style).marginTop).toBe(COMPOSANTS_V2.perche.remontee);
});
