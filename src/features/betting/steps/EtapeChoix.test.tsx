import { render, screen, userEvent } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { i18n } from '#/i18n/i18n';
import { EtapeChoix } from './EtapeChoix';

const issues = [
  { code: 'A', libelle: 'Oui', droite: '62 %' },
  { code: 'B', libelle: 'Non', droite: '38 %' },
];
const mise = { valeurZuv: 1000, minZuv: 1000, maxZuv: 5000, onChange: jest.fn() };
const binaire = { type: 'binaire', gainNet: 100_000, commission: 5050, libelleCommission: 'Commission' } as const;
const onPress = jest.fn();

const show = (props?: Partial<ComponentProps<typeof EtapeChoix>>) =>
  render(
    <ThemeProvider>
      <EtapeChoix
        encart={binaire}
        estMulti={false}
        issue={null}
        issues={issues}
        mise={mise}
        moi={{ id: 'm1', pseudo: 'noor' }}
        onChoisirIssue={onPress}
        options={[{ libelle: 'Ligue', valeur: 'Aucune', onPress }]}
        rappel={{ titre: 'La finale' }}
        soldeCentimes={500_050}
        {...props}
      />
    </ThemeProvider>,
  );

test('what a stake may bring is told as soon as it is known, and never as 0', async () => {
  await show();
  expect(screen.getByLabelText(/^Gain net.*au moins \+1.000 ZUV$/)).toHaveProp('accessibilityLiveRegion', 'polite');
  expect(screen.getByLabelText(/^Commission.*−50 ZUV$/)).toBeOnTheScreen();
  await show({ encart: { ...binaire, gainNet: null, commission: null }, soldeCentimes: null });
  expect(screen.getAllByText('—')).toHaveLength(2);
  expect(screen.getByText('Solde —')).toBeOnTheScreen();
});

test('a stake that is refused says why, one that is frozen can not be set', async () => {
  await show({ mise: { ...mise, erreur: 'Trop peu', indication: 'Minimum' } });
  expect(screen.getByText('Trop peu')).toBeOnTheScreen();
  expect(screen.queryByText('Minimum')).toBeNull();
  expect(screen.getByTestId('reglette-saisir')).toBeOnTheScreen();
  await show({ mise: { ...mise, inerte: true } });
  expect(screen.queryByTestId('reglette-saisir')).toBeNull();
});

test('a group of bettors has a promise of its own', async () => {
  await show({ estMulti: true, encart: { type: 'multi' }, issues: [...issues, { code: 'C', libelle: 'Nul' }] });
  expect(screen.getByText(i18n.t('refonte.pari.explicationLot'))).toBeOnTheScreen();
  expect(screen.getByText(i18n.t('refonte.pari.tonCampMulti', { count: 3 }))).toBeOnTheScreen();
  await userEvent.press(screen.getByTestId('bulle-C'));
  expect(onPress).toHaveBeenCalledWith('C');
});
