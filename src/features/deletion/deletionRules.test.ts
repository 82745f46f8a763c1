import { AxiosError, type AxiosResponse } from 'axios';
import {
  blocagesDuRefus,
  cleEchecEnvoiCode,
  cleRefusSuppression,
  compterBlocages,
  preuveParDefaut,
  preuvesDisponibles,
} from './deletionRules';

const refused = (status: number, error?: string) =>
  new AxiosError('Refused', 'ERR_BAD_RESPONSE', undefined, null, { status, data: { error } } as AxiosResponse);
const timedOut = new AxiosError('timeout', 'ECONNABORTED');

test.each([
  [['password', 'sms', 'idToken'], false, ['password', 'idToken'], 'idToken'],
  [['sms'], true, ['code', 'password'], 'password'],
  [undefined, false, ['code'], 'code'],
])('accepted %j, with a password: %s', (acceptedProofs, hasPassword, offered, first) => {
  const proofs = preuvesDisponibles({ eligible: true, acceptedProofs }, hasPassword);
  expect([proofs, preuveParDefaut(proofs)]).toEqual([offered, first]);
});

test.each([
  [refused(503, 'email_otp_invalid'), 'settings.delete.codeInvalid', 'errors.server'],
  [refused(503, 'constructor'), 'settings.delete.serviceUnavailable', 'errors.server'],
  [refused(429, 'email_otp_rate_limited'), 'settings.delete.genericError', 'settings.delete.codeRateLimited'],
  [timedOut, 'errors.network', 'errors.network'],
  [Object.assign(new Error('Google'), { code: '10' }), 'settings.delete.genericError', 'errors.server'],
])('failure %# of a deletion, and of a code request', (failure, ofDeletion, ofCode) => {
  expect([cleRefusSuppression(failure), cleEchecEnvoiCode(failure)]).toEqual([ofDeletion, ofCode]);
});

test('what a refusal lists is counted, but for what is no record', () => {
  const data = { error: 'account_has_open_bets', bets: [{ id: 'b1' }, null, 5], klashs: {} };
  const refusal = new AxiosError('Refused', 'ERR_BAD_REQUEST', undefined, null, { status: 409, data } as AxiosResponse);
  expect(compterBlocages(blocagesDuRefus(refusal))).toMatchObject({ paris: 1, klashs: 0, total: 1 });
});
