import { screen } from '@testing-library/react-native';
import { forgetEverything, press, sentTo, settle } from '#/features/auth/testGuest';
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
  await settle(1000);
  expect(figure).toHaveTextContent('5 000');
  await press('starting-balance-cta');
  expect(navigation.getCurrentRoute()?.name).toBe('FirstBet');
  expect(sentTo('/onboarding/step')).toEqual([{ step: 'FIRST_BET' }]);
});

test('whoever can pay no stake goes on without a bet', async () => {
  const user = { ...membre, balance: 99_999 };
  const navigation = await ouvrirEtape('StartingBalance', StartingBalanceScreen, { user });
  expect(screen.queryByTestId('starting-balance-later')).toBeNull();
  await press('starting-balance-cta');
  expect(navigation.getCurrentRoute()?.name).toBe('NotificationsPrimer');
  expect(navigation.canGoBack()).toBe(false);
});
