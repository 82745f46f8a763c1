import { act, screen } from '@testing-library/react-native';
import { purgerEtatsDeSession } from '#/core/session/purge';
import { answers, forgetEverything, press, sentTo, settle, type } from '#/features/auth/testGuest';
import { membre, ouvrirEtape, repondre } from '#/features/auth/testMemberScreen';
import { photos } from '#/platform/imagePicker/fake';
import { AppAlertHost } from '#/ui/dialogs/AppAlertHost';
import { UsernameScreen } from './UsernameScreen';

const VERIFIER = 'GET /users/username-available';
const ENREGISTRER = 'PATCH /users/profile';
const etat = () => screen.getByTestId('username-status');
const ecrire = async (pseudo: string) => {
  await type('username-input', pseudo);
  await settle(350);
  await settle();
};
const Etape = () => (
  <>
    <UsernameScreen />
    <AppAlertHost />
  </>
);
const ouvrir = () => ouvrirEtape('Username', Etape);

beforeEach(() => {
  jest.useFakeTimers();
  forgetEverything();
  answers.set(VERIFIER, { body: { available: true, reason: null } });
});
afterEach(() => jest.useRealTimers());

test('a taken name brings others, and the one chosen is saved with the photo before the next step', async () => {
  answers.set(VERIFIER, { body: { available: false, reason: 'taken', suggestions: ['awa_75'] } });
  answers.set('POST /media/upload/avatar', { body: { url: 'https://images.example/1.png' } });
  const navigation = await ouvrir();
  await press('username-photo');
  await ecrire('awa');
  expect(etat()).toHaveTextContent(/déjà pris/);
  expect(screen.getByTestId('username-cta')).toBeDisabled();

  answers.set(VERIFIER, { body: { available: true, reason: null } });
  await press('username-suggestion-awa_75');
  await settle(350);
  await settle();
  await press('username-cta');
  expect(sentTo('/users/profile')).toEqual([{ username: 'awa_75', avatarUrl: 'https://images.example/1.png' }]);
  expect(navigation.getCurrentRoute()?.name).toBe('StartingBalance');
  expect(navigation.canGoBack()).toBe(false);
  expect(sentTo('/onboarding/step')).toEqual([{ step: 'STARTING_BALANCE' }]);
});

test.each(['ab', 'léa', 'lea-m'])('%s is no name to ask about', async (pseudo) => {
  await ouvrir();
  await ecrire(pseudo);
  expect(screen.getByTestId('username-cta')).toBeDisabled();
  expect(sentTo('/username-available')).toEqual([]);
});

test('an account that came without a name can still choose one', async () => {
  await ouvrirEtape('Username', Etape, { user: { ...membre, username: '' } });
  expect(screen.getByTestId('username-card')).toHaveAccessibleName(/ton_pseudo/);
  expect(screen.queryByTestId('username-suggestion-')).toBeNull();
});

test('whoever was quicker to take the name is found out when it is saved', async () => {
  answers.set(ENREGISTRER, { status: 409 });
  const navigation = await ouvrir();
  await ecrire('malo');
  await press('username-cta');
  expect(etat()).toHaveTextContent(/déjà pris/);
  expect(navigation.getCurrentRoute()?.name).toBe('Username');
});

test.each([
  ['was saved although the answer got lost', 'malo', 'StartingBalance'],
  ['was not saved', membre.username, 'Username'],
])('a name that %s', async (_, username, route) => {
  answers.set(ENREGISTRER, { status: 502 });
  const navigation = await ouvrir();
  await ecrire('malo');
  answers.set('GET /auth/me', { body: { ...membre, username } });
  await press('username-cta');
  await settle();
  expect(navigation.getCurrentRoute()?.name).toBe(route);
  expect(screen.queryAllByText("Ton pseudo n'est pas confirmé")).toHaveLength(route === 'Username' ? 1 : 0);
});

test('a photo that arrives after the session ended changes nothing for the next member', async () => {
  photos.next = { uri: 'file:///photos/moi.jpg', width: 1, height: 1 };
  let arrive = (_: object) => {};
  answers.set('POST /media/upload/avatar', new Promise((resolve) => (arrive = resolve)));
  await ouvrir();
  await press('username-photo');
  await press(`username-suggestion-${membre.username}`);
  await press('username-cta');
  await act(async () => purgerEtatsDeSession());
  await act(async () => arrive({ body: { url: 'https://images.example/1.png' } }));
  await settle();
  expect(sentTo('/users/profile')).toEqual([]);
});

test('a photo that could not be sent is sent again', async () => {
  photos.next = { uri: 'file:///photos/moi.jpg', width: 1, height: 1 };
  answers.set('POST /media/upload/avatar', { status: 500 });
  const navigation = await ouvrir();
  await press('username-photo');
  await press(`username-suggestion-${membre.username}`);
  await press('username-cta');
  expect(navigation.getCurrentRoute()?.name).toBe('Username');
  answers.set('POST /media/upload/avatar', { body: { url: 'https://images.example/1.png' } });
  await repondre('Réessayer');
  expect(sentTo('/users/profile')).toEqual([{ avatarUrl: 'https://images.example/1.png' }]);
});

test('without the photo that cannot be sent the newcomer goes on', async () => {
  photos.next = { uri: 'file:///photos/moi.jpg', width: 1, height: 1 };
  answers.set('POST /media/upload/avatar', { status: 500 });
  const navigation = await ouvrir();
  await press('username-photo');
  await press(`username-suggestion-${membre.username}`);
  await press('username-cta');
  await repondre('Sans photo');
  expect(navigation.getCurrentRoute()?.name).toBe('StartingBalance');
  expect(sentTo('/users/profile')).toEqual([]);
});
