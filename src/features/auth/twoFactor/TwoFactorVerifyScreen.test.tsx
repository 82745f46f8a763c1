import { act, fireEvent, screen } from '@testing-library/react-native';
import type { GivenAnswer } from '#/core/api/testAnswers';
import { later } from '#/core/session/testMember';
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
import { lireDefi, oublierDefi, retenirDefi, retenirDefiJeton } from '#/features/auth/twoFactorChallenge';
import { copied } from '#/platform/clipboard/fake';
import { TwoFactorVerifyScreen } from './TwoFactorVerifyScreen';

const ROUTE = 'POST /auth/login/2fa';
const CODES = '/auth/login/2fa';

const ouvrir = () =>
  visit({ TwoFactorVerify: TwoFactorVerifyScreen }, [{ name: 'Login' }, { name: 'TwoFactorVerify' }]);
const refuser = (status: number, code?: string) => answers.set(ROUTE, { status, body: { code } });
const erreur = () => screen.queryByTestId('twofa-error');

beforeEach(() => {
  jest.useFakeTimers();
  forgetEverything();
  retenirDefiJeton('defi', 0);
});
afterEach(() => {
  oublierDefi();
  jest.useRealTimers();
});

test('the sixth digit opens the session, once', async () => {
  answers.set(ROUTE, { body: openedSession });
  await ouvrir();
  await type('twofa-input', '12 34');
  expect(sentTo(CODES)).toEqual([]);
  const { onChangeText } = screen.getByTestId('twofa-input').props;
  await act(async () => {
    onChangeText('123456');
    onChangeText('123456');
  });
  await settle();
  expect(sentTo(CODES)).toEqual([{ challengeToken: 'defi', code: '123456' }]);
  expect(signedIn()).toBe('m1');
  expect(lireDefi()).toBeNull();
});

test('who goes back while the code is checked stays signed out, here and on the server', async () => {
  const slow = later<GivenAnswer>();
  answers.set(ROUTE, slow.answer);
  const navigation = await ouvrir();
  await type('twofa-input', '123456');
  await act(async () => navigation.goBack());
  await settle(1000);
  await slow.arrive({ body: openedSession });
  await settle();
  expect([signedIn(), sentTo('/auth/logout').length]).toEqual([undefined, 1]);
});

test('a refused code empties the cells for the next one', async () => {
  refuser(401, 'two_factor_invalid');
  await ouvrir();
  await type('twofa-input', '123456');
  await settle();
  expect(erreur()).toHaveTextContent("Ce code n'est pas le bon. Vérifie-le et réessaie.");
  expect(screen.getByTestId('twofa-input')).toHaveProp('value', '');
  await type('twofa-input', '1');
  expect(erreur()).toBeNull();
});

test('an answer without a member says that the check failed', async () => {
  answers.set(ROUTE, { body: { accessToken: 'a.b.c' } });
  await ouvrir();
  await type('twofa-input', '123456');
  await settle();
  expect(erreur()).toHaveTextContent("Ton code n'a pas pu être vérifié. Réessaie.");
  expect(signedIn()).toBeUndefined();
});

test.each([
  ['the phone', 301_000, 0],
  ['the server', 0, 1],
])('a challenge that %s finds spent leads back to the sign-in', async (_who, later, requests) => {
  refuser(401, 'two_factor_challenge_expired');
  const navigation = await ouvrir();
  jest.setSystemTime(Date.now() + later);
  await type('twofa-input', '123456');
  await settle();
  expect(sentTo(CODES)).toHaveLength(requests);
  expect(navigation.getRootState()?.routes).toMatchObject([{ name: 'Login', params: { defiExpire: true } }]);
  expect(lireDefi()).toBeNull();
});

test('a code is found in what was copied', async () => {
  answers.set(ROUTE, { body: openedSession });
  await ouvrir();
  copied.text = 'Code 12345';
  await press('twofa-paste');
  expect(erreur()).toHaveTextContent('Aucun code à 6 chiffres à coller.');
  copied.text = 'Ton code : 123 456, valable 30 s';
  await fireEvent(screen.getByTestId('twofa-cells'), 'longPress');
  await settle();
  expect(sentTo(CODES)).toMatchObject([{ code: '123456' }]);
});

test('a backup code goes without its separators, with the password where there is no token', async () => {
  answers.set('POST /auth/login', { status: 500 });
  retenirDefi('noor@exemple.fr', 'Miser2000');
  await ouvrir();
  await press('twofa-mode-toggle');
  await type('twofa-backup-input', 'a1b2-c3dg');
  await press('twofa-backup-submit');
  expect(sentTo('/auth/login')).toEqual([]);
  await type('twofa-backup-input', 'a1b2-c3d4');
  await press('twofa-backup-submit');
  expect(sentTo('/auth/login')).toEqual([
    { email: 'noor@exemple.fr', password: 'Miser2000', twoFactorCode: 'A1B2C3D4' },
  ]);
  expect(screen.getByTestId('twofa-backup-input')).toHaveProp('value', 'a1b2-c3d4');
  await press('twofa-mode-toggle');
  expect(erreur()).toBeNull();
});

test('with nothing waiting for a code, the way back to the sign-in', async () => {
  oublierDefi();
  const navigation = await ouvrir();
  expect(screen.getByTestId('twofa-expired')).toBeOnTheScreen();
  await press('twofa-back-to-login');
  expect(navigation.getCurrentRoute()?.name).toBe('Login');
});
