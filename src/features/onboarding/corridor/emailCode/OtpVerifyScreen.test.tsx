import { act, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { saveLocalInterests } from '#/features/auth/corridorMarkers';
import { lireBienCommencer } from '#/features/auth/gettingStarted';
import {
  answers,
  forgetEverything,
  openedSession,
  press,
  sentTo,
  settle,
  signedIn,
  type,
  visit,
} from '#/features/auth/testGuest';
import { oublierDefi } from '#/features/auth/twoFactorChallenge';
import { ReferralProvider, useReferralContext } from '#/features/progression/referral/ReferralProvider';
import { setAppPhase } from '#/platform/appState/fake';
import { clipboard, copied } from '#/platform/clipboard/fake';
import { opened } from '#/platform/links/fake';
import { OtpVerifyScreen } from './OtpVerifyScreen';

const VERIFY = 'POST /auth/email/verify';
const RESEND = 'POST /auth/email/request-code';
const params = { email: 'lea@exemple.fr', resendCooldownSec: 45 };

const ouvrir = (ecran = OtpVerifyScreen, given: object = params) =>
  visit({ OtpVerify: ecran }, [{ name: 'Login' }, { name: 'OtpVerify', params: given }]);
const erreur = () => screen.queryByTestId('otp-error');
const saisi = () => screen.getByTestId('otp-input').props.value;

let referral: ReturnType<typeof useReferralContext>;
function Sonde() {
  const context = useReferralContext();
  useEffect(() => {
    referral = context;
  }, [context]);
  return <OtpVerifyScreen />;
}
const AvecInvitation = () => (
  <ReferralProvider>
    <Sonde />
  </ReferralProvider>
);

beforeEach(() => {
  jest.useFakeTimers();
  forgetEverything();
  copied.text = '';
  opened.length = 0;
});
afterEach(() => {
  oublierDefi();
  jest.useRealTimers();
});

test.each([
  [true, null],
  [false, ' zuv2026 '],
])(
  'a code pasted from the mail signs in, and only a new member (%p) uses the invitation up',
  async (isNewUser, left) => {
    await saveLocalInterests(['SPORT', 'TECH', 'CRYPTO']);
    answers.set(VERIFY, { body: { ...openedSession, isNewUser } });
    copied.text = 'Ton code Zebrolan : 482113, valable 10 minutes';
    await ouvrir(AvecInvitation);
    await act(() => referral.setPendingReferralCode(' zuv2026 '));
    await press('otp-paste');
    expect(sentTo('/verify')).toEqual([
      { email: 'lea@exemple.fr', code: '482113', interests: ['SPORT', 'TECH', 'CRYPTO'], referralCode: 'ZUV2026' },
    ]);
    expect(signedIn()).toBe('m1');
    expect(referral.pendingReferralCode).toBe(left);
  },
);

test('a code copied in the mail can be pasted, though the phone shows it a moment after the return', async () => {
  await ouvrir();
  setAppPhase('background');
  copied.text = '482113';
  const unseen = jest.spyOn(clipboard, 'hasText').mockResolvedValue(false);
  await act(() => setAppPhase('active'));
  await settle(200);
  unseen.mockRestore();
  await settle(1000);
  expect(screen.getByTestId('otp-paste')).toBeOnTheScreen();
});

test('an account is new until it has a name, also when its first answer got lost', async () => {
  const user = { ...openedSession.user, onboardingStep: 'USERNAME' };
  answers.set(VERIFY, { body: { ...openedSession, user, isNewUser: false } });
  await ouvrir();
  await type('otp-input', '482113');
  expect(await lireBienCommencer('m1')).toMatchObject({ masque: false });
});

test('a refused code says why and leaves room for the next one', async () => {
  answers.set(VERIFY, { status: 400, body: { code: 'email_otp_expired' } });
  await ouvrir();
  await type('otp-input', '12-34 56');
  await settle();
  expect(erreur()).toHaveTextContent('Ce code a expiré. Demandes-en un autre.');
  expect(saisi()).toBe('');
  await type('otp-input', '1');
  expect(erreur()).toBeNull();
});

test('whoever comes back from the second factor can type another code', async () => {
  answers.set(VERIFY, { body: { requiresTwoFactor: true, challengeToken: 'defi' } });
  const navigation = await ouvrir();
  await type('otp-input', '123456');
  await settle();
  expect(navigation.getCurrentRoute()?.name).toBe('TwoFactorVerify');
  await act(() => navigation.goBack());
  await settle();
  expect([saisi(), screen.queryByTestId('otp-verifying')]).toEqual(['', null]);
  await type('otp-input', '7');
  expect(saisi()).toBe('7');
});

test('codes that never come have other ways out', async () => {
  answers.set(RESEND, { body: { resendCooldownSec: 30 } });
  await ouvrir();
  expect(screen.queryByTestId('otp-resend')).toBeNull();
  await settle(45_000);
  await press('otp-resend');
  expect(screen.getByText('0:30')).toBeOnTheScreen();
  expect(screen.queryByTestId('otp-issues')).toBeNull();
  await settle(30_000);
  await press('otp-resend');
  await press('otp-support');
  expect(opened[0]?.address).toMatch(/^mailto:.+@/);
  expect(sentTo('/request-code')).toHaveLength(2);
});

test('a server that sends no mail says so at once', async () => {
  answers.set(RESEND, { status: 503, body: { code: 'email_delivery_unavailable' } });
  await ouvrir(OtpVerifyScreen, { ...params, resendCooldownSec: 0, contexte: 'connexion' });
  expect(screen.queryByTestId('couloir-jauge')).toBeNull();
  await press('otp-resend');
  expect(erreur()).toHaveTextContent(/ne partent pas en ce moment/);
  expect(screen.getByTestId('otp-google')).toBeOnTheScreen();
});
