import { screen } from '@testing-library/react-native';
import type { GivenAnswer } from '#/core/api/testAnswers';
import { later } from '#/core/session/testMember';
import { toast } from '#/core/toast';
import { sessionStore } from '#/features/auth/sessionActions';
import { answers, forgetEverything, press, sentTo, settle } from '#/features/auth/testGuest';
import { membre, ouvrirEtape } from '#/features/auth/testMemberScreen';
import { i18n } from '#/i18n/i18n';
import { stored } from '#/platform/secureStore/fake';
import { CurrencySettingsScreen } from './CurrencySettingsScreen';

// The switch is a constant of the build: only a mock can open it.
jest.mock('#/features/wallet/cashflow/switch', () => ({ WALLET_CASHFLOW_ENABLED: true }));

const told: string[] = [];
toast.subscribe(({ message }) => told.push(message));
afterEach(forgetEverything);

test.each([
  [200, 'XOF', 'settings.currencyChanged'],
  [400, 'XAF', 'settings.currencyChangeFailed'],
] as const)('a choice shows at once, and after a %d the currency is %s', async (status, kept, message) => {
  jest.useFakeTimers();
  told.length = 0;
  const user = { ...membre, currency: 'XAF', featureFlags: { payments_enabled: true } };
  await ouvrirEtape('MainFlow', CurrencySettingsScreen, { user });
  await settle(100);
  const save = later<GivenAnswer>();
  answers.set('PATCH /regional/preferences', save.answer);
  await press('devise-XOF');
  await press('devise-XAF');
  expect(screen.getByTestId('devise-XOF')).toBeChecked();

  await save.arrive({ status });
  await settle(100);
  expect(screen.getByTestId(`devise-${kept}`)).toBeChecked();
  expect([sentTo('/regional/preferences'), told]).toEqual([[{ currency: 'XOF' }], [i18n.t(message)]]);
  expect(sessionStore.read()?.user.currency).toBe(kept);
  expect(JSON.parse(stored.get('zebrolan_user') ?? '{}').currency).toBe(kept);
});
