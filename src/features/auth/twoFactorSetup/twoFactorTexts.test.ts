import { chiffresSaisis, codeDansLePressePapiers } from '#/features/auth/fields/codeDigits';
import { colonnesDesCodes, grouperCle, grouperCode } from './backupCodeText';
import { sourceDuQr } from './setupKey';
import { cleDeRefusDeuxFacteurs, dejaActive } from './twoFactorRefusals';

test.each([
  ['EE37A0D8', 'EE37 A0D8', 2],
  [' ab-12-cd ', 'ab-12-cd', 2],
  ['ABCDEFGHIJ', 'ABCD EFGH IJ', 1],
  ['', '', 2],
])('the backup code %p reads as %p, in %i columns', (code, lu, colonnes) => {
  expect(grouperCode(code)).toBe(lu);
  expect(colonnesDesCodes([code])).toBe(colonnes);
});

test('the key is cut into fours', () => {
  expect(grouperCle('PRI2P5JURYNA')).toBe('PRI2 P5JU RYNA');
});

test.each([
  ['Ton code : 12 34 56. À tout de suite', '123456'],
  ['1234567', '123456'],
  ['12345 et non 6', null],
  [undefined, null],
])('%p holds the code %p', (texte, code) => {
  expect(codeDansLePressePapiers(texte)).toBe(code);
});

test.each([
  ['123 456', '123456'],
  ['12-3', '123'],
  ['12a345678', '123456'],
])('typed or pasted into the field, %p is %p', (texte, chiffres) => {
  expect(chiffresSaisis(texte)).toBe(chiffres);
});

test.each([
  [null, 'Trop de tentatives, code invalide', 'refonteV2.securiteAide.erreurTropDEssais'],
  [null, "Trop d'essais.", 'refonteV2.securiteAide.erreurTropDEssais'],
  [null, 'Wrong password or invalid code', 'refonteV2.securiteAide.erreurMotDePasse'],
  [null, 'Code invalide.', 'twoFactor.invalidCode'],
  [null, undefined, 'refonteV2.securiteAide.erreurReseau'],
  ['two_factor_invalid', 'Code invalide.', 'twoFactor.invalidCode'],
  ['email_otp_expired', 'Code invalide.', 'refonteV2.securiteAide.erreurCodeEmailExpire'],
  ['toString', 'Panne', 'refonteV2.securiteAide.erreurReseau'],
])('a refusal with code %p and message %p is told as %p', (code, message, cle) => {
  expect(cleDeRefusDeuxFacteurs(code, message)).toBe(cle);
});

test.each([
  ['La double authentification est déjà activée.', true],
  ['2FA already enabled', true],
  ['Code invalide.', false],
])('%p says that two-factor is on: %p', (message, oui) => {
  expect(dejaActive(message)).toBe(oui);
});

test.each([
  [
    { otpauthUrl: ' ', qrCode: '', qrCodeUrl: 'https://qr' },
    { lien: null, image: 'https://qr' },
  ],
  [
    { otpauthUrl: 'otpauth://x', qrCode: 'data:a', qrCodeUrl: 'https://qr' },
    { lien: 'otpauth://x', image: 'data:a' },
  ],
])('%p gives the sources %p', (reponse, sources) => {
  expect(sourceDuQr(reponse)).toEqual(sources);
});
