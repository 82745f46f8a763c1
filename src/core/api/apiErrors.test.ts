import { AxiosError, AxiosHeaders, type InternalAxiosRequestConfig } from 'axios';
import { ApiRequestError, getErrorMessage, getErrorStatus, parseApiError, toApiError } from './apiErrors';

const config = { headers: new AxiosHeaders() } as InternalAxiosRequestConfig;

const refusal = (status: number, data: unknown = {}) =>
  new AxiosError(
    'Request failed',
    'ERR_BAD_RESPONSE',
    config,
    {},
    {
      status,
      data,
      statusText: '',
      headers: {},
      config,
    },
  );

const UNEXPECTED = 'Une erreur inattendue est survenue.';

test.each([
  [401, 'auth', 'Session expirée. Reconnecte-toi.', 'Email ou mot de passe incorrect', false],
  [403, 'auth', "Tu n'as pas les droits pour cette action.", undefined, false],
  [404, 'not_found', 'Élément introuvable.', undefined, false],
  [409, 'validation', 'Conflit — cette action a déjà été effectuée.', undefined, false],
  [422, 'validation', 'Données invalides. Vérifie les champs.', 'Données invalides', false],
  [429, 'rate_limit', 'Trop de requêtes. Patiente quelques secondes.', undefined, true],
  [500, 'server', 'Erreur serveur. Réessaie dans un instant.', undefined, true],
  [400, 'unknown', UNEXPECTED, undefined, false],
])('a %d without a message', (statusCode, type, message, short = "Une erreur inattendue s'est produite", retryable) => {
  expect(parseApiError(refusal(statusCode))).toEqual({ type, message, statusCode, retryable });
  expect(getErrorMessage(refusal(statusCode))).toBe(short);
});

test.each([
  [
    'ECONNABORTED',
    'timeout',
    'La requête a expiré. Vérifie ta connexion.',
    'La requête a expiré. Vérifie ta connexion.',
  ],
  [
    'ERR_NETWORK',
    'network',
    'Impossible de contacter le serveur. Vérifie ta connexion internet.',
    'Impossible de contacter le serveur. Vérifie ta connexion.',
  ],
])('no answer, %s', (code, type, message, short) => {
  const failure = new AxiosError('Network Error', code, config);
  expect(parseApiError(failure)).toEqual({ type, message, statusCode: undefined, retryable: true });
  expect(getErrorMessage(failure)).toBe(short);
  expect(getErrorStatus(failure)).toBeUndefined();
});

test.each([null, undefined, 'text', new Error('local'), {}])('%p is not a failed request', (failure) => {
  expect(parseApiError(failure)).toEqual({ type: 'unknown', message: UNEXPECTED, retryable: false });
  expect(getErrorMessage(failure)).toBe("Une erreur inattendue s'est produite");
});

test.each([
  ['Cette ligue est complète.', 'Cette ligue est complète.'],
  [['a', 'b', 'a'], 'a. b'],
  ['x'.repeat(200), 'x'.repeat(200)],
  ['x'.repeat(201), null],
  [[{ constraints: {} }], null],
  ['at handler (/app/bets.js:12:4)', null],
  ['bets.service.ts:41', null],
  ['connect 10.0.0.12 refused', null],
  ['Les gains sont redistribués demain.', null],
  ['connect ECONNREFUSED', null],
  ['select id\nfrom users', null],
  ['no such file /home/app', null],
  ['Internal server error', null],
])('server message %j', (message, shown) => {
  expect(parseApiError(refusal(400, { message })).message).toBe(shown ?? UNEXPECTED);
});

test('a converted failure keeps the status and the code of the server alone', () => {
  const refused = toApiError(refusal(409, { error: 'wall_share_disabled', message: 'Partage fermé.' }));
  expect(refused).toBeInstanceOf(ApiRequestError);
  expect([refused.status, refused.code, refused.message]).toEqual([409, 'wall_share_disabled', 'Partage fermé.']);
  expect(toApiError(refused)).toBe(refused);
  expect(getErrorStatus(refused)).toBe(409);
  expect(toApiError(refusal(403, { code: 'account_blocked' })).code).toBe('account_blocked');
  expect(toApiError(refusal(429, { message: 'Too many requests' })).message).toMatch('Trop de requêtes');
  expect(toApiError(new AxiosError('Network Error', 'ERR_NETWORK', config)).code).toBeUndefined();
});
