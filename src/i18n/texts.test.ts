import { globSync, readFileSync } from 'node:fs';
import { en } from './en/index';
import { fr } from './fr/index';
import { espacerFrancais } from './frenchSpacing';
import { i18n } from './i18n';

const french: Record<string, string> = fr;
const english: Record<string, string> = en;
const both = [...Object.entries(french), ...Object.entries(english)];
const code = globSync('src/**/*.{ts,tsx}', { exclude: ['src/i18n/**', '**/*.test.*'] })
  .map((file) => readFileSync(file, 'utf8'))
  .join('\n');
const placeholders = (text: string) => [...new Set(text.match(/{{\w+}}/g))].sort().join();

test('both languages have the same keys, with the same placeholders', () => {
  const different = Object.keys({ ...french, ...english }).filter(
    (key) => placeholders(french[key] ?? '{{missing}}') !== placeholders(english[key] ?? '{{missing}}'),
  );
  // A count may be left out of the singular: "a bet", "{{count}} bets".
  expect(different.filter((key) => !key.endsWith('_one') || !(key in french) || !(key in english))).toEqual([]);
});

test('each plural has both forms', () => {
  // The endings of a rank (“1st”, “2nd”, “3rd”) are chosen by context, and their `_one` is no plural.
  const plurals = Object.keys(french).filter((key) => !(key.endsWith('_one') && key.replace(/one$/, 'few') in french));
  const lonely = plurals.filter(
    (key) =>
      /_(one|other)$/.test(key) && !(key.replace(/_(one|other)$/, key.endsWith('_one') ? '_other' : '_one') in french),
  );
  expect(lonely).toEqual([]);
});

test('texts are written as we write: plain apostrophes, one-character ellipses, ordinary spaces', () => {
  const badly = both.filter(([, text]) => /’|\.\.\.|[\u00A0\u202F]/.test(text));
  expect(badly).toEqual([]);
});

test.each([
  ['Paris fermés : rien « pris » !', 'Paris fermés\u202F: rien «\u202Fpris\u202F»\u202F!'],
  ['62 % du pot', '62\u202F% du pot'],
  ['https://zuv.test', 'https://zuv.test'],
])('%p is spaced as French is set', (typed, shown) => {
  expect(espacerFrancais(typed)).toBe(shown);
});

test('a round million of anything finds its plural', () => {
  i18n.addResources('fr', 'translation', { 'probe.bets_one': '{{count}} pari', 'probe.bets_other': '{{count}} paris' });
  expect(new Intl.PluralRules('fr').select(1_000_000)).toBe('many');
  const manyKeys = Object.keys(french).filter((key) => key.endsWith('_other'));
  for (const key of manyKeys) expect(i18n.exists(key.replace(/_other$/, '_many'), { lng: 'fr' })).toBe(true);
});

test('the code finds each text that it asks for, and asks for each text', () => {
  const keysIn = (text: string) => text.match(/(?<=['`])[a-zA-Z]\w*(\.[\w-]+)+(?=['`])/g) ?? [];
  const written = new Set(Object.keys(french).map((key) => key.replace(/_(zero|one|two|few|other)$/, '')));
  const asked = code.match(/\bt\([^()]+/g)?.flatMap(keysIn) ?? [];
  expect(asked).toContain('common.cancel');
  expect(asked.filter((key) => !written.has(key))).toEqual([]);

  // Some keys are put together from a beginning and a value, others wait in tables. Plain words, and how a klash is
  // read aloud, may wait for the screen that says them.
  const beginnings = code.match(/(?<=`)[a-zA-Z]\w*\.[\w.]*(?=\$\{)/g) ?? [];
  const known = [...beginnings, 'common.', 'refonteV2.klash.'];
  const named = new Set(keysIn(code));
  expect([...written].filter((key) => !named.has(key) && !known.some((one) => key.startsWith(one)))).toEqual([]);
});

// Words with another, honest use in the app can't be told apart here.
const NEVER_SAID = {
  fr: `zuvs, jetons?, pièces?, argent, fonds, wallet, pool, opérations?, zarnel, enjeux?, tickets?, coupons?, le marché, marchés,
    cotes?, utilisateurs?, ennemis?, rival, rivaux, matchée?s?, cagnottes?, jackpots?, loterie, bénéfices?, clôtures?,
    clôturée?s?, verrouillée?s?, litiges?, clashs?, duels?, chat, followers?, muter, bannir, dénoncer, posts?, story,
    pronos?, trophées?, affiliée?s?, plafonds?, identifiants?, login, a2f, réclamer, vous, veuillez, vite, bonne chance,
    dernière chance, invalides?, avec succès, une erreur est survenue`,
  en: `zuvs, coins?, cash, funds?, wagers?, slips?, markets?, odds, users?, gamblers?, enemy, rivals?, jackpots?, lottery,
    profits?, clash, clashes, dms?, banned, ranking, tipsters?, loot, trophy, trophies, affiliates?, referees?, log in,
    login, 2fa, pending, queued, please, good luck, hurry, last chance, successfully, invalid, an error occurred`,
};

test.each([
  ['fr', french],
  ['en', english],
] as const)('texts in "%s" keep to the words of the app', (language, table) => {
  const words = new RegExp(`(?<!\\p{L})(${NEVER_SAID[language].split(/,\s+/).join('|')})(?!\\p{L})`, 'iu');
  const said = Object.entries(table).filter(([, text]) => words.test(text.replace(/{{\w+}}/g, '')));
  // The one place that speaks of money says that there is none; the other « argent » is the metal. An author is muted in
  // the words of before.
  const allowed = ['onboarding.welcomeNoRealMoney', 'xp.tier.silver', 'status.mute'];
  expect(said.filter(([key]) => !allowed.includes(key))).toEqual([]);
});

test('nothing shouts but a win, and pictures stay in what is made to be shared', () => {
  const loud = both.filter(
    ([, text]) => text.includes('!') && !/gagné|succès|niveau|won|achievement|level/i.test(text),
  );
  const pictured = both.filter(([key, text]) => /\p{Extended_Pictographic}/u.test(text) && !key.startsWith('share.'));
  expect([loud, pictured]).toEqual([[], []]);
});

test('tabs and the buttons of dialogs fit on a small phone', () => {
  const buttons = [...code.matchAll(/(?:(?:annuler|confirmer)=\{|text: )(?:i18n\.)?t\('([\w.]+)'\)/g)].map(
    ([, key]) => key,
  );
  const longest = (key: string) => (/^tabs\.(?!a11y)/.test(key) ? 12 : buttons.includes(key) ? 14 : Infinity);
  expect(buttons).toContain('common.cancel');
  expect(both.filter(([key, text]) => text.length > longest(key))).toEqual([]);
});
