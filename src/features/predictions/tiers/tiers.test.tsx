import { render, screen } from '@testing-library/react-native';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { succesMontrables } from '#/features/predictions/profileChoices';
import { i18n } from '#/i18n/i18n';
import { TaReputation } from './TaReputation';
import { ARCS_DE_LA_COURONNE, paliersDeLaFrise } from './tierLadder';

const tiers = Array.from({ length: 17 }, (_, index) => ({ level: 17 - index, name: '', minScore: 0, maxScore: null }));

test.each([
  [1, 1],
  [13, 13],
  [17, 13],
  [99, 1],
])('the frieze of tier %i begins at %i', (level, first) => {
  expect(paliersDeLaFrise(tiers, level).map((tier) => tier.level - first)).toEqual([0, 1, 2, 3, 4]);
});

test('the ring begins right of the top and runs clockwise', () => {
  expect(ARCS_DE_LA_COURONNE[0]).toBe('M69.01 8.08 A58 58 0 0 1 84.13 10.9');
});

test('a profile hides the achievements that tell of winnings', () => {
  const list = [{ category: 'PROFIT' }, { code: 'PERFECT_WEEK' }, { code: 'FIRST_BET' }];
  expect(succesMontrables(list)).toEqual([{ code: 'FIRST_BET' }]);
});

test.each([
  [{ rang: 1, sur: 250 }, '1st of 250'],
  [{ rang: 22 }, '22nd'],
  [{ rang: 0, sur: 250 }, 'Not ranked'],
  [null, '—'],
])('the reputation reads the place %j as %j', async (rang, shown) => {
  await i18n.changeLanguage('en');
  const donnees = { palier: null, rang, niveau: null, succes: null };
  await render(<TaReputation donnees={donnees} enAttente={false} onBilan={() => {}} onPalier={() => {}} />, {
    wrapper: ThemeProvider,
  });
  expect(screen.getByTestId('reputation-rang').props.accessibilityLabel).toBe(`Leaderboard: ${shown}`);
});
