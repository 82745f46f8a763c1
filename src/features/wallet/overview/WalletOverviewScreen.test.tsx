import { screen } from '@testing-library/react-native';
import { answers, forgetEverything, press, settle } from '#/features/auth/testGuest';
import { ouvrirEtape } from '#/features/auth/testMemberScreen';
import { WalletOverviewScreen } from './WalletOverviewScreen';

const movement = { amount: 10_000, isCredit: false, balanceAfter: 250_000, createdAt: '2026-03-01T10:00:00Z' };
const overview = {
  balance: 250_000,
  inZarnelAmount: 750_000,
  openKlashEscrowAmount: 30_000,
  recentTransactions: [
    { ...movement, id: 'a', type: 'WITHDRAWAL_FEE' },
    { ...movement, id: 'b', type: 'COMMISSION', eventTitle: 'La finale' },
  ],
};

async function open() {
  await ouvrirEtape('MainFlow', WalletOverviewScreen);
  await settle(10_000);
}

beforeEach(() => {
  jest.useFakeTimers();
  forgetEverything();
});

test('the wallet shows its split and signed movements, and the eye hides every balance', async () => {
  answers.set('GET /wallet/overview', { body: overview });
  await open();
  expect(screen.getByTestId('wallet-split')).toHaveTextContent(/2\s500 ZUV · 25\s%.*7\s500 ZUV · 75\s%dont 300/);
  expect(screen.getByLabelText('Frais de retrait, −100 ZUV')).toBeTruthy();
  expect(screen.getByLabelText('La finale, 100 ZUV, Déjà déduite du gain')).toBeTruthy();

  await press('wallet-eye');
  expect(screen.getByTestId('wallet-balance')).toHaveTextContent('••••');
  expect(screen.getByTestId('wallet-screen')).not.toHaveTextContent(/[27]\s500|300/);
});

test('an overview that fails shows no figure', async () => {
  answers.set('GET /wallet/overview', { status: 500 });
  await open();
  expect(screen.getByText('Réessayer')).toBeTruthy();
  expect(screen.queryByTestId('wallet-balance')).toBeNull();
});
