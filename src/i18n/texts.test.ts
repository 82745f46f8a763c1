import { en } from './en/index';
import { fr } from './fr/index';
import { espacerFrancais } from './frenchSpacing';
import { i18n } from './i18n';

const french: Record<string, string> = fr;
const english: Record<string, string> = en;
const placeholders = (text: string) => [...new Set(text.match(/{{\w+}}/g))].sort().join();

test('both languages have the same keys, with the same placeholders', () => {
  const different = Object.keys({ ...french, ...english }).filter(
    (key) => placeholders(french[key] ?? '{{missing}}') !== placeholders(english[key] ?? '{{missing}}'),
  );
  // A count may be left out of the singular: "a bet", "{{count}} bets".
  expect(different.filter((key) => !key.endsWith('_one') || !(key in french) || !(key in english))).toEqual([]);
});

test('each plural has both forms', () => {
  const lonely = Object.keys(french).filter(
    (key) =>
      /_(one|other)$/.test(key) && !(key.replace(/_(one|other)$/, key.endsWith('_one') ? '_other' : '_one') in french),
  );
  expect(lonely).toEqual([]);
});

test('texts are written as we write: plain apostrophes, one-character ellipses, ordinary spaces', () => {
  const badly = [...Object.entries(french), ...Object.entries(english)].filter(([, text]) =>
    /’|\.\.\.|[\u00A0\u202F]/.test(text),
  );
  expect(badly).toEqual([]);
});

test.each([
  ['Paris fermés : rien « pris » !', 'Paris fermés\u202F: rien «\u202Fpris\u202F»\u202F!'],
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
