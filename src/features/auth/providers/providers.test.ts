import { apple } from '#/platform/appleSignIn/fake';
import { google } from '#/platform/googleSignIn/fake';
import { sha256 } from '#/platform/random/fake';
import { cleErreurApple, demanderIdentiteApple, estAnnulationApple } from './appleSignIn';
import { GOOGLE_SIGN_IN_CANCELLED, isGoogleSignInCancelled, signInWithGoogle } from './googleSignIn';

test('Google answers a token, a cancellation or a failure', async () => {
  google.answer = { idToken: 'jeton' };
  expect(await signInWithGoogle()).toBe('jeton');
  google.answer = { cancelled: true };
  await expect(signInWithGoogle()).rejects.toThrow(GOOGLE_SIGN_IN_CANCELLED);
  google.answer = { idToken: '' };
  await expect(signInWithGoogle()).rejects.toThrow("Pas d'idToken Google");
});

test('the next member of a phone chooses an account of their own', async () => {
  google.answer = { idToken: 'awa' };
  await signInWithGoogle();
  google.answer = { idToken: 'noor' };
  expect(await signInWithGoogle()).toBe('noor');
});

test.each([
  [new Error(GOOGLE_SIGN_IN_CANCELLED), true],
  [{ code: '12501' }, true],
  [{ message: GOOGLE_SIGN_IN_CANCELLED }, false],
  [new Error('DEVELOPER_ERROR'), false],
  [null, false],
])('%p as a Google cancellation: %s', (failure, cancelled) => expect(isGoogleSignInCancelled(failure)).toBe(cancelled));

test('Apple signs the digest of a new nonce each time, and the server gets the nonce', async () => {
  const [first, second] = [await demanderIdentiteApple(), await demanderIdentiteApple()];
  expect(first.nonce).toMatch(/^[0-9a-f]{64}$/);
  expect(second.nonce).not.toBe(first.nonce);
  expect(apple.nonces).toEqual([await sha256(first.nonce), await sha256(second.nonce)]);
});

test('Apple without a token, given up, or refused by the server', async () => {
  apple.answer = { identityToken: null, authorizationCode: null, fullName: null };
  await expect(demanderIdentiteApple()).rejects.toThrow("Pas d'identityToken Apple");
  expect(estAnnulationApple({ code: 'ERR_REQUEST_CANCELED' })).toBe(true);
  expect(cleErreurApple({ response: { data: { code: 'apple_account_conflict' } } })).toBe('auth.appleAccountConflict');
  expect(cleErreurApple(new Error())).toBe('auth.appleSignInError');
});
