import { AxiosError } from 'axios';
import { codeErreurAuth } from '#/core/api/apiErrors';
import { cleErreurConnexion, ErreurAuth, erreurAuth, statutErreurAuth } from './authErrors';

const refusal = (status: number, data: object) => ({ response: { status, data } });

test.each([
  [refusal(401, { code: 'UNAUTHORIZED', error: 'invalid_credentials' }), 'invalid_credentials', 401],
  [refusal(401, { code: 'two_factor_invalid', error: 'other_code' }), 'two_factor_invalid', 401],
  [{ code: 'ECONNABORTED' }, null, undefined],
  [erreurAuth(refusal(403, { error: 'account_blocked' }), ''), 'account_blocked', 403],
  [undefined, null, undefined],
])('the server code and status of %j', (failure, code, status) => {
  expect(codeErreurAuth(failure)).toBe(code);
  expect(statutErreurAuth(failure)).toBe(status);
});

test('only a number of seconds says when to try again', () => {
  expect(erreurAuth(refusal(429, { retryAfterSec: 60 }), '').retryAfterSec).toBe(60);
  expect(erreurAuth(refusal(429, { retryAfterSec: '60' }), '').retryAfterSec).toBeUndefined();
});

test.each([
  [refusal(403, { code: 'account_blocked' }), null],
  [refusal(401, { error: 'invalid_credentials' }), 'auth.identifiantsIncorrects'],
  [refusal(401, {}), 'auth.loginFailed'],
  [refusal(429, {}), 'errors.rateLimit'],
  [refusal(503, {}), 'refonteV2.securiteAide.erreurReseau'],
  [new ErreurAuth(''), 'refonteV2.securiteAide.erreurReseau'],
  [new AxiosError('Network Error'), 'refonteV2.securiteAide.erreurReseau'],
  [new Error('anything'), 'auth.loginFailed'],
])('a refused sign-in %# says what happened', (failure, key) => {
  expect(cleErreurConnexion(failure)).toBe(key);
});
