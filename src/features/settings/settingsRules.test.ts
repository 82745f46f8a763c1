import { readFileSync } from 'node:fs';
import { masquerEmail as maskedAtDeletion } from '#/features/deletion/deletionTexts';
import { identifiantsLicence, type Library, licencesWithText, sectionsParLicence } from './about/licenceSections';
import { lireEntrees, newsIn } from './about/news';
import { choixAffiche, choixProposes } from './currency/currencyChoices';
import { faqDe, questionsFrequentes, searchFAQ } from './help/faq';
import { misePropre } from './home/defaultStake';
import { correspond } from './home/settingsSearch';
import { lectureMessages, lectureParis, rangeesApercu } from './privacy/privacyChoices';
import { familleAppareil, modeleAppareil, nomAppareil } from './security/deviceNames';
import { masquerEmail as maskedAtSignIn } from './security/masquerEmail';
import { delaiPseudo, masquerEmail, valeurJeu, valeurNotifications } from './summaries';

test.each([
  [' noor@zuv.test ', 'n•••@zuv.test'],
  ['@zuv.test', null],
  ['noor@', null],
  ['noor', null],
  [undefined, null],
])('%p is shown as %p', (email, shown) => expect(masquerEmail(email)).toBe(shown));

test('a wait for a new username is counted in whole days, and never guessed', () => {
  expect(delaiPseudo({ canChangeUsername: false, daysUntilUsernameChange: 2.2 })?.count).toBe(3);
  expect([delaiPseudo({ canChangeUsername: false, daysUntilUsernameChange: 0 }), delaiPseudo({})]).toEqual([
    null,
    null,
  ]);
});

test.each([
  [true, { pushEnabled: true }, { cle: 'sur', actives: 5, total: 7 }],
  [true, { pushEnabled: true, inAppEnabled: false }, { cle: 'sur', actives: 4, total: 7 }],
  [true, { pushEnabled: false }, { cle: 'desactivees' }],
  [false, undefined, { cle: 'desactivees' }],
  [null, { pushEnabled: false }, null],
  [true, {}, null],
])('notifications allowed: %p, with %p', (isAllowed, preferences, summary) => {
  expect(valeurNotifications(isAllowed, preferences)).toEqual(summary);
});

test.each([
  [{ isExcluded: true, kind: 'PAUSE', excludedUntil: '2026-07-14T00:00:00Z' }, false, 'enPause', undefined],
  [{ isExcluded: true }, false, 'autoExclusion', undefined],
  [{ isExcluded: true, kind: 'PAUSE', excludedUntil: '2026-07-12T00:00:00Z' }, false, 'aucuneLimite', undefined],
  [{ isExcluded: false }, true, 'limites', 1],
])('a deposit limit under %p, deposits %p', (exclusion, withDeposits, key, count) => {
  const summary = valeurJeu(
    { weeklyDepositLimit: 500, maxBetAmount: 0 },
    exclusion,
    withDeposits,
    Date.parse('2026-07-13'),
  );
  expect(summary).toEqual({ cle: `refonteV2.reglages.jeu.${key}`, count });
});

test('a default stake is none, or a whole number from the smallest stake on', () => {
  expect([0, -5, Number.NaN, 0.5, 1234.9, 25_000].map(misePropre)).toEqual([0, 0, 0, 1000, 1234, 25_000]);
});

test.each([
  ['SECURITE', true],
  [' mot   de ', true],
  ['  ', true],
  ['´', false],
  ['langue', false],
])('the search for %p finds the security row: %p', (query, isFound) => {
  expect(correspond(query, ['Sécurité', undefined, 'mot de passe'])).toBe(isFound);
});

test.each([
  [false, 'XOF', ['XOF'], ['ZUV']],
  [true, undefined, [], ['XAF', 'XOF']],
  [true, 'EUR', [], ['ZUV', 'XAF', 'XOF']],
  [true, 'XAF', ['XOF', 'EUR'], ['XOF', 'XAF']],
])('payments open: %p, member in %p, served %p', (isOpen, currency, codes, offered) => {
  const served = codes.map((code) => ({ code, exchangeRate: 1, symbol: 'F' }));
  expect(choixProposes(isOpen, served, choixAffiche(isOpen, currency))).toEqual(offered);
});

test.each([
  [lectureParis, 'PUBLIC', 'visible', 'visible'],
  [lectureParis, 'FRIENDS', 'visible', 'amisSeulement'],
  [lectureParis, 'PRIVATE', 'jamais', 'jamais'],
  [lectureMessages, 'EVERYONE', 'oui', 'parStatuts'],
  [lectureMessages, 'FRIENDS', 'oui', 'amisSeulement'],
  [lectureMessages, 'NOBODY', 'jamais', 'jamais'],
])('%p of %s, for a friend and for a stranger', (read, value, friend, stranger) => {
  expect([read(value, 'ami'), read(value, 'inconnu')]).toEqual([friend, stranger]);
});

test('the preview keeps the place of what loads, and leaves out what failed', () => {
  const keys = (isOn: boolean) =>
    rangeesApercu(undefined, 'ami', { klashsLisibles: isOn, enChargement: isOn }).map(({ cle }) => cle);
  expect(keys(true)).toEqual(['palier', 'klashs', 'publications', 'paris', 'ecrire', 'argent']);
  expect(keys(false)).toEqual(['palier', 'publications', 'argent']);
});

test.each([
  ['okhttp/4.12.0', 'android', null],
  ['Dalvik/2.1.0 (Linux; U; Android 13; SM-A536B Build/TP1A.220624.014)', 'android', 'SM-A536B'],
  ['Mozilla/5.0 (Linux; Android 13; Pixel 7 Build/TQ3A.2; wv) Chrome/120', 'android', 'Pixel 7'],
  ['Mozilla/5.0 (Linux; Android 10; K) Chrome/120', 'android', null],
  ['Mozilla/5.0 (iPad; CPU OS 17_0 like Mac OS X) Safari/604', 'ipad', null],
  ['Mozilla/5.0 (X11; Linux x86_64) Firefox/140.0', 'web', null],
  [' Pixel 7 ', 'inconnu', 'Pixel 7'],
])('%s is of the family %s, model %p', (deviceInfo, family, model) => {
  expect([familleAppareil(deviceInfo), modeleAppareil(deviceInfo)]).toEqual([family, model]);
  expect(nomAppareil({ deviceLabel: ' ', deviceInfo })).toBe(model);
});

test('the help has the same questions in both languages, and finds those that hold every word', () => {
  const ids = (entries: { id: string }[]) => entries.map(({ id }) => id);
  expect(ids(faqDe('en'))).toEqual(ids(faqDe('fr')));
  expect(ids(questionsFrequentes())).toEqual(['bet_5', 'bet_2', 'soc_2']);
  expect(ids(searchFAQ('PENALITE  remboursement'))).toEqual(['bet_3']);
  expect(ids(searchFAQ('j’ai oublié'))).toEqual(['sec_4']);
  expect([searchFAQ(' e ').length, searchFAQ('en').length]).toEqual([0, 10]);
});

test('licences are grouped as written, the largest group first', () => {
  const library = (nom: string, licence: string) => ({ nom, licence, version: '1', mentions: [] });
  const all = [library('z', 'MIT'), library('c', '(ISC OR Zlib)'), library('a', 'MIT'), library('d', 'ISC or MIT')];
  expect(sectionsParLicence(all).map(({ data }) => data.map(({ nom }) => nom).join())).toEqual(['a,z', 'c', 'd']);
  expect(licencesWithText(all, { ISC: '…', MIT: '…' })).toEqual(['MIT', 'ISC']);
});

test('every dependency is among the licences, each with its text (`npx node tools/licences.ts`)', () => {
  const json = (file: string) => JSON.parse(readFileSync(file, 'utf8'));
  const { libraries, texts }: { libraries: Library[]; texts: object } = json('assets/licences/licences.json');
  const listed = ['node', ...libraries.map(({ nom }) => nom)];
  expect(Object.keys(json('package.json').dependencies).filter((name) => !listed.includes(name))).toEqual([]);
  expect(libraries.flatMap(({ licence }) => identifiantsLicence(licence)).filter((id) => !(id in texts))).toEqual([]);
});

test('news that are written wrongly are left out, and none of ours is', () => {
  const good = { date: 'mai', titre: 'Neuf', points: [] };
  expect(lireEntrees([null, { ...good, titre: 3 }, good, { ...good, points: 'a' }])).toEqual([good]);
  expect(newsIn('en').map(({ points }) => points.length)).toEqual(newsIn('fr').map(({ points }) => points.length));
});

test.each([
  ['mariama@zuv.test', 'ma•••@zuv.test', 'm•••••a@zuv.test'],
  ['noor@zuv.test', 'no•••@zuv.test', 'n••r@zuv.test'],
  ['al@zuv.test', 'al•••@zuv.test', 'al@zuv.test'],
  ['noor@', 'noor@', 'noor@'],
  [undefined, '', ''],
])('%p on the page of security, and before the account is deleted', (email, atSignIn, atDeletion) => {
  expect([maskedAtSignIn(email), maskedAtDeletion(email)]).toEqual([atSignIn, atDeletion]);
});
