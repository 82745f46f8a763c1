import { generateIdempotencyKey } from './idempotencyKey';
import { isMoneyMutation } from './moneyMutation';
import { path } from './path';

test.each([
  ['post', '/bets/cascade', true],
  ['POST', '/missions/m1/claim', true],
  ['delete', '/wall/w1', true],
  ['get', '/bets', false],
  ['patch', '/wallet/settings', false],
  ['post', '/missions/m1', false],
  ['post', undefined, false],
  [undefined, '/bets', false],
])('%s %s moves money: %s', (method, url, expected) => {
  expect(isMoneyMutation(method, url)).toBe(expected);
});

test.each([
  ['e-1', '/events/e-1/odds'],
  [12, '/events/12/odds'],
  ['a/b?c#d é', '/events/a%2Fb%3Fc%23d%20%C3%A9/odds'],
  ['..', '/events/%252E%252E/odds'],
])('the id %j stays one segment', (id, expected) => {
  expect(path`/events/${id}/odds`).toBe(expected);
  expect(new URL(path`/events/${id}/odds`, 'http://api.example').pathname).toBe(expected);
});

test('each intention gets a key of its own', () => {
  expect(new Set(Array.from({ length: 1000 }, generateIdempotencyKey)).size).toBe(1000);
});
