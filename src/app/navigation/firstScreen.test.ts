import { markHasAccount } from '#/core/session/tokenStore';
import { failing, stored } from '#/platform/keyValue/fake';
import { stored as secrets } from '#/platform/secureStore/fake';
import { premierEcran } from './firstScreen';

beforeEach(() => {
  stored.clear();
  secrets.clear();
  failing.clear();
});

test('a new device is welcomed', async () => {
  expect(await premierEcran()).toBe('Welcome');
});

test('a device that has held an account goes to the sign-in, and remembers it again', async () => {
  await markHasAccount();
  failing.next('getItem');
  expect(await premierEcran()).toBe('Login');
  expect(stored.size).toBe(0);
  expect(await premierEcran()).toBe('Login');
  expect([...stored.values()]).toEqual(['true']);
});
