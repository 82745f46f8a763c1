import { serveTheClient } from '#/core/api/testServer';
import { failing, stored } from '#/platform/keyValue/fake';
import { phone, tap } from '#/platform/notifications/fake';
import { prendreNotificationEnAttente } from './pendingNotification';
import {
  disablePushNotifications,
  enablePushNotifications,
  envoyerNotificationDeTest,
  registerQuietly,
  removePushTokenFromServer,
} from './pushRegistration';
import { listenToNotifications } from './pushRouting';

const server = serveTheClient();
const asked = jest.fn(() => ({ granted: true, canAskAgain: true }));

beforeAll(() => {
  Object.defineProperty(phone, 'answer', { get: asked });
});
beforeEach(() => {
  stored.clear();
  failing.clear();
  asked.mockClear();
  phone.permission = { granted: false, canAskAgain: true };
  phone.launchMessage = null;
});

const sent = () => server.calls.map(({ route, body }) => [route, body]);
const REGISTER = 'POST /notifications/push-token';
const FORGET = 'DELETE /notifications/push-token';

test('a sign-in registers the phone only where that needs no question', async () => {
  await registerQuietly();
  expect([asked.mock.calls.length, sent()]).toEqual([0, []]);
  phone.permission = { granted: true, canAskAgain: true };
  await registerQuietly();
  const deviceId = expect.any(String);
  expect(sent()).toEqual([[REGISTER, { token: 'device-1', platform: 'android', deviceId }]]);
});

test('switched off, it stays off until the member wants it again, under one device id', async () => {
  expect(await enablePushNotifications()).toBe('enabled');
  await disablePushNotifications();
  await registerQuietly();
  expect(await enablePushNotifications()).toBe('enabled');
  expect(sent().map(([route]) => route)).toEqual([REGISTER, FORGET, REGISTER]);
  expect(new Set(server.calls.map(({ body }) => (body as { deviceId: string }).deviceId)).size).toBe(1);
});

test('a member who said no for good is asked nothing more', async () => {
  phone.permission = { granted: false, canAskAgain: false };
  expect(await enablePushNotifications()).toBe('blocked');
  expect(await envoyerNotificationDeTest('Titre', 'Texte')).toBe('refusee');
  expect([asked.mock.calls.length, phone.shown]).toEqual([0, []]);
});

test('without a store the server is still told, about no device in particular', async () => {
  failing.next('getItem');
  await removePushTokenFromServer();
  expect(sent()).toEqual([[FORGET, undefined]]);
});

test('a tapped notification waits for the tabs, once however often the phone reports it', async () => {
  const launched = { id: 'n1', title: null, body: null, data: { type: 'BET_WON', betId: '42' } };
  phone.launchMessage = launched;
  const stop = listenToNotifications();
  await Promise.resolve();
  tap(launched);
  expect(prendreNotificationEnAttente()).toEqual(launched.data);
  stop();
  const stopAgain = listenToNotifications();
  await Promise.resolve();
  expect(prendreNotificationEnAttente()).toBeNull();
  tap({ id: 'n2', title: null, body: null, data: {} });
  expect(prendreNotificationEnAttente()).toBeNull();
  tap({ id: 'n3', title: null, body: null, data: { type: 'XP' } });
  expect(prendreNotificationEnAttente()).toEqual({ type: 'XP' });
  stopAgain();
});
