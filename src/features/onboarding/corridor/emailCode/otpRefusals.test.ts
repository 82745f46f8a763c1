import { formatDuration } from '#/core/format/durations';
import { codeParrainagePourInscription } from '#/features/onboarding/corridor/referral/codeParrainage';
import { codeColle } from './codeTexts';
import { codeRefusDeLaReponse, codeRefusOtp } from './otpRefusals';

test('only the three refusals of a code are told apart', () => {
  expect(['email_otp_expired', 'email_otp_rate_limited', 7].map((code) => codeRefusOtp({ code }))).toEqual([
    'email_otp_expired',
    null,
    null,
  ]);
  expect(codeRefusDeLaReponse({ response: { data: { error: 'email_otp_invalid' } } })).toBe('email_otp_invalid');
});

test.each([
  [' zuv2026 ', 'ZUV2026'],
  ['abc', null],
  ['ABCDEFGHIJKLM', null],
  ['ZUV-26', null],
  ['ÉTÉ2026', null],
  [null, null],
])('the invitation code %p is sent as %p', (code, sent) => {
  expect(codeParrainagePourInscription(code)).toBe(sent);
});

test.each([
  ['Ton code : 482113.', '482113'],
  ['48211399', '482113'],
  ['482 113', null],
  ['48211', null],
])('the code in « %s »', (text, code) => {
  expect(codeColle(text)).toBe(code);
});

test('the wait is written in minutes', () => {
  expect([5, 45, 75].map(formatDuration)).toEqual(['0:05', '0:45', '1:15']);
});
