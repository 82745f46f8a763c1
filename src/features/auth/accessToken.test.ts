import { isTokenExpired } from './accessToken';

const now = Date.parse('2026-01-01T12:00:00Z');
const token = (payload: unknown) => `h.${Buffer.from(JSON.stringify(payload)).toString('base64url')}.s`;

test.each([
  [token({ exp: now / 1000 - 30 }), false],
  [token({ exp: now / 1000 - 120 }), true],
  [token({ name: 'Zoé ??>' }), false],
  ['one.two', true],
  ['h.notjson.s', true],
])('the stored token %s is out of date: %p', (stored, expired) => {
  expect(isTokenExpired(stored, now)).toBe(expired);
});
