import { render, screen } from '@testing-library/react-native';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import '#/i18n/i18n';
import { EtatV2, type EtatV2Props } from './EtatV2';
import { pannePleinEcranVisible, sAbonnerPannePleinEcran, signalerPannePleinEcran } from './pannePleinEcran';

const etat = (props: EtatV2Props) => (
  <ThemeProvider>
    <EtatV2 titre="Titre" {...props} />
  </ThemeProvider>
);

test.each<[EtatV2Props, boolean]>([
  [{ type: 'erreur' }, true],
  [{ type: 'horsLigne' }, true],
  [{ type: 'erreur', compact: true }, false],
  [{ type: 'erreur', signalerPanne: false }, false],
  [{ type: 'vide' }, false],
  [{ type: 'chargement' }, false],
])('%j counts as a failed page: %s', async (props, panne) => {
  await render(etat(props));
  expect(pannePleinEcranVisible()).toBe(panne);
  await screen.rerender(etat({ type: 'vide' }));
  expect(pannePleinEcranVisible()).toBe(false);
});

test('a page counts until every failure on it has gone', () => {
  const vues: boolean[] = [];
  const partir = sAbonnerPannePleinEcran(() => vues.push(pannePleinEcranVisible()));
  const [a, b] = [signalerPannePleinEcran(), signalerPannePleinEcran()];
  a();
  a();
  b();
  partir();
  expect(vues).toEqual([true, true, true, false]);
});

test('loading shows the shape of what comes and no words', async () => {
  await render(etat({ type: 'chargement' }));
  expect(screen.getByRole('progressbar', { name: 'Chargement' })).toBeBusy();
  expect(screen.queryByText('Titre')).toBeNull();
});
