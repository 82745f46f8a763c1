import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { answerRequests } from '#/core/api/testAnswers';
import { queryKeys } from '#/core/cache/queryKeys';
import { enregistrerRouteurInterne } from '#/core/links/openLink';
import { memberOf, newClient } from '#/core/session/testMember';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { i18n } from '#/i18n/i18n';
import { setAppPhase } from '#/platform/appState/fake';
import { lens } from '#/platform/camera/fake';
import { opened } from '#/platform/links/fake';
import { type AlertRequest, declarerHoteDAlertes } from '#/ui/dialogs/showAlert';
import { ScannerQrScreen } from './ScannerQrScreen';

const GRANTED = { status: 'granted', canAskAgain: true } as const;
const goBack = jest.fn();
const navigation = { goBack, isFocused: () => true, addListener: () => () => {} };
const see = (text: string) => act(async () => lens.running?.onCode(text));
const press = (id: string) => fireEvent.press(screen.getByTestId(id));

async function open() {
  const client = newClient();
  client.setQueryData(queryKeys.referral.info, { referralCode: 'NOOR' });
  const scanner = (
    <ThemeProvider>
      <NavigationContext value={navigation as never}>
        <ScannerQrScreen />
      </NavigationContext>
    </ThemeProvider>
  );
  await render(scanner, { wrapper: memberOf(client) });
  await fireEvent(screen.getByTestId('scanner-qr'), 'layout', { nativeEvent: { layout: { width: 390, height: 844 } } });
}

beforeAll(() => jest.spyOn(console, 'log').mockImplementation());
beforeEach(() => {
  goBack.mockClear();
  lens.permission = GRANTED;
});

test('a link that stays in front of the camera opens once', async () => {
  const route = jest.fn();
  enregistrerRouteurInterne(route);
  await open();
  await see('zebrolan://user/12');
  await see('zebrolan://user/12');
  expect([goBack.mock.calls.length, route.mock.calls.length]).toEqual([1, 1]);
});

test('an invite code is offered once, again from a photo, and never to its owner', async () => {
  const alerts: AlertRequest[] = [];
  const answer = (button: number) => act(async () => alerts.at(-1)?.buttons?.[button]?.onPress?.());
  declarerHoteDAlertes((alert) => alerts.push(alert));
  answerRequests(() => ({ status: 400 }));
  await open();
  await see('zebrolan://referral/noor');
  expect(screen.getByText(i18n.t('scanner.parrainage.monCode'))).toBeTruthy();

  await see('zebrolan://referral/awa');
  await answer(0);
  await see('zebrolan://referral/awa');
  expect(alerts).toHaveLength(1);

  lens.codesInPhoto = ['zebrolan://referral/awa'];
  await press('scanner-photo');
  await answer(1);
  expect(await screen.findByText(i18n.t('scanner.parrainage.refuse'))).toBeTruthy();
  expect(goBack).not.toHaveBeenCalled();
});

test('refused, refused for good, allowed in the settings; a camera that fails starts again', async () => {
  lens.permission = { status: 'undetermined', canAskAgain: true };
  lens.answer = { status: 'denied', canAskAgain: true };
  await open();
  expect(screen.getByText(i18n.t('scanner.permissionBody'))).toBeTruthy();
  expect(lens.timesAsked).toBe(1);

  lens.answer = { status: 'denied', canAskAgain: false };
  await press('scanner-autoriser');
  await press('scanner-autoriser');
  expect([lens.timesAsked, opened.map(({ how }) => how), lens.running]).toEqual([3, ['settings'], null]);

  lens.answer = GRANTED;
  await press('scanner-autoriser');
  expect([opened.length, lens.running]).toEqual([1, expect.anything()]);

  lens.permission = { status: 'denied', canAskAgain: false };
  await act(async () => setAppPhase('active'));
  expect(lens.running).toBeNull();
  lens.permission = GRANTED;
  await act(async () => setAppPhase('active'));
  await act(async () => lens.running?.onFailure());
  expect(screen.getByText(i18n.t('scanner.cameraError'))).toBeTruthy();
  await press('scanner-autoriser');
  await press('scanner-torche');
  expect(lens.running?.torch).toBe(true);
});
