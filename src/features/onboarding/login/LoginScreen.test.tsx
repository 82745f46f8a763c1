import { act, fireEvent, screen } from '@testing-library/react-native';
import type { GivenAnswer } from '#/core/api/testAnswers';
import { later } from '#/core/session/testMember';
import { sessionStore } from '#/features/auth/sessionActions';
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
import { lireDefi, oublierDefi } from '#/features/auth/twoFactorChallenge';
import { google } from '#/platform/googleSignIn/fake';
import { LoginScreen } from './LoginScreen';

const ouvrir = (params?: object) => visit({ Login: LoginScreen }, [{ name: 'Login', params }]);
const erreur = () => screen.queryByTestId('login-error-message');
const valeur = (testID: string) => screen.getByTestId(testID).props.value;

async function entrer(email = ' noor@exemple.fr ', motDePasse = 'Miser2000') {
  await type('login-email-input', email);
  await press('login-mode-toggle');
  await type('login-password-input', motDePasse);
  await press('login-submit-button');
}

beforeEach(() => {
  jest.useFakeTimers();
  forgetEverything();
  google.available = true;
  google.answer = { idToken: 'google-test:noor@exemple.fr' };
});
afterEach(() => {
  oublierDefi();
  jest.useRealTimers();
});

test('a password opens the session', async () => {
  answers.set('POST /auth/login', { body: openedSession });
  await ouvrir();
  await entrer();
  expect(sentTo('/auth/login')).toEqual([{ email: 'noor@exemple.fr', password: 'Miser2000' }]);
  expect(signedIn()).toBe('m1');
});

test.each([
  [
    { requiresTwoFactor: true, challengeToken: 'defi' },
    { type: 'jeton', challengeToken: 'defi' },
  ],
  [{ requiresTwoFactor: true }, { type: 'motDePasse', email: 'noor@exemple.fr', motDePasse: 'Miser2000' }],
])('%j hands over to the second factor', async (body, defi) => {
  answers.set('POST /auth/login', { body });
  const navigation = await ouvrir();
  await entrer();
  expect(lireDefi()).toMatchObject(defi);
  expect(navigation.getCurrentRoute()?.name).toBe('TwoFactorVerify');
  await act(() => navigation.goBack());
  await settle();
  expect(valeur('login-password-input')).toBe('');
});

test.each([
  [
    { status: 401, body: { code: 'invalid_credentials' } },
    'Email ou mot de passe incorrect. Vérifie-les, ou reçois un code.',
  ],
  [{ status: 403, body: { code: 'account_blocked' } }, null],
  ['cut' as const, 'Pas de réponse du serveur. Vérifie ta connexion et réessaie.'],
])('refused with %j, the page says %p and keeps what was typed', async (answer, texte) => {
  answers.set('POST /auth/login', answer);
  await ouvrir();
  await entrer();
  if (texte) expect(erreur()).toHaveTextContent(texte);
  else expect(erreur()).toBeNull();
  expect([valeur('login-email-input'), valeur('login-password-input')]).toEqual([' noor@exemple.fr ', 'Miser2000']);
});

test('a code is sent to a full address, and its page opened with the wait that the server gives', async () => {
  answers.set('POST /auth/email/request-code', { body: { resendCooldownSec: 30 } });
  const navigation = await ouvrir();
  for (const email of ['noor@exemple', 'noor@@exemple.fr']) {
    await type('login-email-input', email);
    await fireEvent(screen.getByTestId('login-email-input'), 'submitEditing');
    expect(erreur()).toHaveTextContent('Écris une adresse complète, comme toi@exemple.fr.');
  }
  await type('login-email-input', ' noor@exemple.fr ');
  expect(erreur()).toBeNull();
  await press('login-email-cta');
  expect(sentTo('/request-code')).toEqual([{ email: 'noor@exemple.fr' }]);
  expect(navigation.getCurrentRoute()).toMatchObject({
    name: 'OtpVerify',
    params: { email: 'noor@exemple.fr', resendCooldownSec: 30, contexte: 'connexion' },
  });
});

test.each([
  ['/auth/login', entrer],
  ['/auth/google', () => press('login-google')],
])('who leaves the page before %s has answered stays signed out, here and on the server', async (path, signIn) => {
  const slow = later<GivenAnswer>();
  answers.set(`POST ${path}`, slow.answer);
  const navigation = await visit({ Login: LoginScreen }, [{ name: 'Welcome' }, { name: 'Login' }]);
  await signIn();
  await act(async () => navigation.goBack());
  await settle(1000);
  await slow.arrive({ body: openedSession });
  await settle();
  expect([signedIn(), sentTo('/auth/logout').length]).toEqual([undefined, 1]);
});

test('Google opens a new account at its first step', async () => {
  answers.set('POST /auth/google', { body: { ...openedSession, isNewUser: true } });
  await ouvrir();
  await press('login-google');
  expect(sentTo('/auth/google')).toMatchObject([{ idToken: 'google-test:noor@exemple.fr' }]);
  expect(sessionStore.read()).toMatchObject({ user: { id: 'm1' }, etapeOnboarding: 'Username' });
});

test('a member who closes the account chooser hears nothing; any other failure is told', async () => {
  google.answer = { cancelled: true };
  await ouvrir();
  await press('login-google');
  expect(erreur()).toBeNull();
  google.answer = new Error('DEVELOPER_ERROR');
  await press('login-google');
  expect(erreur()).toHaveTextContent("La connexion avec Google n'a pas abouti. Réessaie, ou reçois un code.");
});

test('Google without a challenge asks for the password here', async () => {
  answers.set('POST /auth/google', { body: { requiresTwoFactor: true } });
  const navigation = await ouvrir();
  for (let time = 0; time < 2; time += 1) {
    await press('login-google');
    expect(erreur()).toHaveTextContent(/double authentification/);
    expect(screen.getByTestId('login-submit-button')).toBeOnTheScreen();
    await type('login-password-input', 'M');
    expect(erreur()).toBeNull();
  }
  expect(navigation.getRootState()?.routes).toHaveLength(1);
});

test('a spent challenge is told on arrival', async () => {
  await ouvrir({ defiExpire: true });
  expect(erreur()).toHaveTextContent('Le temps pour entrer ton code est passé. Connecte-toi à nouveau.');
  expect(screen.getByTestId('login-email-cta')).toBeOnTheScreen();
});

test('a new password brings the member back to type it', async () => {
  await ouvrir();
  await entrer('awa@exemple.fr', 'oublié');
  await press('login-forgot-password');
  await settle(500);
  await press('mdp-oublie-envoyer');
  await type('mdp-oublie-code', 'ABCD2345');
  await press('mdp-oublie-continuer');
  await type('mdp-oublie-nouveau', 'Nouveau1');
  await type('mdp-oublie-confirmation', 'Nouveau1');
  await press('mdp-oublie-valider');
  await press('mdp-oublie-retour');
  expect([valeur('login-email-input'), valeur('login-password-input')]).toEqual(['awa@exemple.fr', '']);
});

test('where Google has no sign-in, its button is not there', async () => {
  google.available = false;
  await ouvrir();
  expect(screen.queryByTestId('login-google')).toBeNull();
  expect(screen.getByTestId('mention-consentement')).toBeOnTheScreen();
});
