import { act, screen } from '@testing-library/react-native';
import { refreshBalance } from '#/features/auth/sessionActions';
import { answers, forgetEverything, press, sentTo, settle } from '#/features/auth/testGuest';
import { membre, ouvrirEtape } from '#/features/auth/testMemberScreen';
import { StartingBalanceScreen } from './StartingBalanceScreen';

beforeEach(() => {
  jest.useFakeTimers();
  forgetEverything();
});
afterEach(() => jest.useRealTimers());

test('the balance counts up, while a screen reader hears all of it, and leads to the first bet', async () => {
  const navigation = await ouvrirEtape('StartingBalance', StartingBalanceScreen);
  const figure = screen.getByTestId('starting-balance-amount');
  expect(screen.getByLabelText(/5\s000 ZUV/)).toBeTruthy();
  expect(figure).not.toHaveTextContent('5 000');
  // The last step's button stood where this one's are: a double tap on it must not lead past this page.
  expect(screen.getByTestId('garde-d-arrivee')).toBeTruthy();
  await settle(1000);
  expect(screen.queryByTestId('garde-d-arrivee')).toBeNull();
  expect(figure).toHaveTextContent('5 000');
  await press('starting-balance-cta');
  expect(navigation.getCurrentRoute()?.name).toBe('FirstBet');
  expect(sentTo('/onboarding/step')).toEqual([{ step: 'FIRST_BET' }]);
});

test('the first ZUV count also when they come after the account', async () => {
  await ouvrirEtape('StartingBalance', StartingBalanceScreen, { user: { ...membre, balance: 0 } });
  expect(screen.queryByTestId('starting-balance-later')).toBeNull();
  answers.set('GET /auth/me', { body: membre });
  await act(() => refreshBalance());
  await settle(1000);
  expect(screen.getByTestId('starting-balance-amount')).toHaveTextContent('5 000');
  expect(screen.getByTestId('starting-balance-later')).toBeTruthy();
});

test('whoever can pay no stake goes on without a bet', async () => {
  const user = { ...membre, balance: 99_999 };
  const navigation = await ouvrirEtape('StartingBalance', StartingBalanceScreen, { user });
  expect(screen.queryByTestId('starting-balance-later')).toBeNull();
  await press('starting-balance-cta');
  expect(navigation.getCurrentRoute()?.name).toBe('NotificationsPrimer');
  expect(navigation.canGoBack()).toBe(false);
});
