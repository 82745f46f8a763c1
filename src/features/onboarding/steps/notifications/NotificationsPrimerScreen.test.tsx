import { screen } from '@testing-library/react-native';
import { forgetEverything, press, sentTo } from '#/features/auth/testGuest';
import { ouvrirEtape, repondre } from '#/features/auth/testMemberScreen';
import { opened } from '#/platform/links/fake';
import { phone } from '#/platform/notifications/fake';
import { AppAlertHost } from '#/ui/dialogs/AppAlertHost';
import { NotificationsPrimerScreen } from './NotificationsPrimerScreen';

const Etape = () => (
  <>
    <NotificationsPrimerScreen />
    <AppAlertHost />
  </>
);

const oui = { granted: true, canAskAgain: true };
const non = { granted: false, canAskAgain: true };
const bloque = { granted: false, canAskAgain: false };

beforeEach(() => {
  jest.useFakeTimers();
  forgetEverything();
  opened.length = 0;
});
afterEach(() => jest.useRealTimers());

test.each([
  ['says yes', non, oui, 1],
  ['says no', non, non, 0],
  ['had said yes already', oui, non, 1],
])('whoever %s comes to the tabs', async (_, permission, answer, registrations) => {
  Object.assign(phone, { permission, answer });
  const navigation = await ouvrirEtape('NotificationsPrimer', Etape);
  await press('notifications-enable');
  expect([navigation.getCurrentRoute()?.name, navigation.canGoBack()]).toEqual(['MainFlow', false]);
  expect(sentTo('/onboarding/step')).toEqual([{ step: null }]);
  expect(sentTo('/notifications/push-token')).toHaveLength(registrations);
});

test('a phone that blocks notifications is pointed out before the tabs open', async () => {
  Object.assign(phone, { permission: bloque });
  const navigation = await ouvrirEtape('NotificationsPrimer', Etape, { params: { stakeZuv: 1000, campName: 'Oui' } });
  expect(screen.getByTestId('notifications-primer-stake')).toHaveTextContent('1 000 ZUV sur « Oui »');
  await press('notifications-enable');
  expect(navigation.getCurrentRoute()?.name).toBe('NotificationsPrimer');
  await repondre('Réglages');
  expect(opened).toEqual([{ address: '', how: 'settings' }]);
  expect(navigation.getCurrentRoute()?.name).toBe('MainFlow');
});
