import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { nouvelleSession } from '#/core/session/generation';
import { answers, forgetEverything, press, settle, type } from '#/features/auth/testGuest';
import { membre, ouvrirEtape, renderForMember } from '#/features/auth/testMemberScreen';
import { setNetwork } from '#/platform/reachability/fake';
import { type AlertRequest, declarerHoteDAlertes } from '#/ui/dialogs/showAlert';
import { Text } from '#/ui/text/Text';
import { BuyTokensScreen } from './BuyTokensScreen';
import { DepositScreen } from './DepositScreen';
import { usePaiementsOuverts } from './usePaiementsOuverts';
import { WithdrawScreen } from './WithdrawScreen';

// The switch is a constant of the build: only a mock can open it.
let mockIsOpen = true;
jest.mock('./switch', () => ({
  get WALLET_CASHFLOW_ENABLED() {
    return mockIsOpen;
  },
}));

const alerts: AlertRequest[] = [];
declarerHoteDAlertes((alert) => alerts.push(alert));

beforeEach(() => {
  jest.useFakeTimers();
  forgetEverything();
  setNetwork({ isConnected: true });
  mockIsOpen = true;
  alerts.length = 0;
});

/** Shows a flow above two other screens. */
async function open(Flow: ComponentType, balance = 510_000) {
  const navigation = await ouvrirEtape('Username', Flow, { user: { ...membre, balance } });
  await act(() =>
    navigation.reset({ index: 2, routes: [{ name: 'Welcome' }, { name: 'Login' }, { name: 'Username' }] }),
  );
  await settle(1000);
  return navigation;
}

async function review(amount: string) {
  await type('flux-montant', amount);
  await press('flux-action');
  await settle(1000);
}

const State = () => <Text>{usePaiementsOuverts() ? 'open' : 'closed'}</Text>;
const action = () => screen.getByTestId('flux-action');

test.each([
  [true, true, 'open'],
  [true, 'true', 'closed'],
  [false, true, 'closed'],
])('with the switch %p and the server saying %p, payments are %s', async (isOpen, served, state) => {
  mockIsOpen = isOpen;
  answers.set('GET /auth/me', { body: { ...membre, featureFlags: { payments_enabled: served } } });
  await renderForMember(<State />);
  await settle(100);
  expect(screen.getByText(state)).toBeTruthy();
});

test.each([
  ['', 510_000, /Entrez un montant/],
  ['4999', 510_000, /Au moins 5\s000/],
  ['5000', 510_000, /Retirer 5\s000/],
  ['5000', 509_999, /Frais compris.*5\s099,99/],
  ['200001', 90_000_000, /200\s000\sZUV au plus/],
])('a withdrawal of %p from %i hundredths', async (amount, balance, said) => {
  await open(WithdrawScreen, balance);
  await type('flux-montant', amount);
  expect(action()).toHaveTextContent(said);
});

test.each([
  ['999', /Minimum 1 000/],
  ['1 000 ZUV', /Deposer 1\s000\sZUV/],
  ['1,500', /Deposer 1\s500\sZUV/],
  ['5000.5', /Deposer 5\s000\sZUV/],
  ['abc', /Entrez un montant/],
  ['500001', /500\s000\sZUV au plus/],
])('a deposit of %p', async (amount, said) => {
  await open(DepositScreen);
  await type('flux-montant', amount);
  expect(action()).toHaveTextContent(said);
});

test('a withdrawal confirmed twice runs once, and its dialog leads back', async () => {
  const navigation = await open(WithdrawScreen);
  await press('flux-moyen-bank');
  await review('5000');
  const confirm = screen.getByTestId('flux-confirmer');
  await act(async () => {
    await fireEvent.press(confirm);
    await fireEvent.press(confirm);
  });
  await settle(1400);
  expect(action()).toHaveTextContent('Traitement...');
  expect(alerts).toEqual([]);
  await settle(3000);
  expect(alerts).toMatchObject([{ message: expect.stringMatching(/5\s000 FCFA.*Virement bancaire/) }]);
  await act(() => alerts[0]?.buttons?.[0]?.onPress?.());
  expect(navigation.getCurrentRoute()?.name).toBe('Login');
});

test('the dialog of a flow that was left goes back no further', async () => {
  const navigation = await open(DepositScreen);
  await review('5000');
  await press('flux-confirmer');
  await press('flux-retour');
  await settle(3000);
  expect(alerts).toMatchObject([{ title: 'Depot reussi' }]);
  await act(() => alerts[0]?.buttons?.[0]?.onPress?.());
  expect(navigation.getCurrentRoute()?.name).toBe('Login');
});

test.each([
  ['the connection is lost', () => setNetwork({ isConnected: false }), () => {}],
  ['the member signs out', () => {}, nouvelleSession],
])('no purchase is announced when %s', async (_, before, during) => {
  await open(BuyTokensScreen);
  await review('1000');
  await act(before);
  await press('flux-confirmer');
  during();
  await settle(3000);
  expect(alerts).toEqual([]);
});

test('too little is refused with the range; a pack takes its place, at its own price and with its bonus', async () => {
  await open(BuyTokensScreen);
  await review('999');
  expect(alerts.splice(0)).toMatchObject([{ message: expect.stringMatching(/1\s000 à 500\s000/) }]);
  await press('flux-pack3');
  await press('flux-action');
  await settle(1000);
  expect(screen.getByTestId('achat-confirmation')).toHaveTextContent(/25\s000\sZUV pour 12\s500 FCFA/);
  await press('flux-confirmer');
  await settle(3000);
  expect(alerts).toMatchObject([{ message: expect.stringMatching(/^27\s500 ZUV/) }]);
});
