import { erreurNouveauMotDePasse, motDePasseConforme } from './motDePasseConforme';

const long = (length: number) => 'Aa1'.padEnd(length, 'x');

test.each([
  ['Abcdefg1', true],
  ['abcdefg1', false],
  ['ABCDEFG1', false],
  ['Abcdefgh', false],
  ['Abcdef1', false],
  ['ÉÀÇéàç12', false],
  ['ABCDéàç1', false],
  [long(100), true],
  [long(101), false],
])('%s as a password: %s', (texte, conforme) => expect(motDePasseConforme(texte)).toBe(conforme));

test('the rule comes before the match', () => {
  expect(erreurNouveauMotDePasse('court', 'autre')).toBe('settings.passwordMenu.errorRule');
  expect(erreurNouveauMotDePasse('Abcdefg1', 'Abcdefg2')).toBe('settings.passwordMenu.errorMatch');
  expect(erreurNouveauMotDePasse('Abcdefg1', 'Abcdefg1')).toBeNull();
});
