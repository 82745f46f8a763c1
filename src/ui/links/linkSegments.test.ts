import { extractHashtags, parseSegments, segmenterLiens, textHasHashtag } from './linkSegments';

/** The pieces in a line each, addresses with what they open. */
const lire = (text: string) => parseSegments(text).map(({ kind, value, href }) => [kind, value, href].filter(Boolean));

test.each([
  ['rien à ouvrir', [['text', 'rien à ouvrir']]],
  [
    'vu sur https://zuv.test/a?b=1#c.',
    [
      ['text', 'vu sur '],
      ['url', 'https://zuv.test/a?b=1#c', 'https://zuv.test/a?b=1#c'],
      ['text', '.'],
    ],
  ],
  [
    '(WWW.Zuv.test)',
    [
      ['text', '('],
      ['url', 'WWW.Zuv.test', 'https://WWW.Zuv.test'],
      ['text', ')'],
    ],
  ],
  [
    '« www.zuv.test »…',
    [
      ['text', '« '],
      ['url', 'www.zuv.test', 'https://www.zuv.test'],
      ['text', ' »…'],
    ],
  ],
  [
    'www.zuv.test»!? ok',
    [
      ['url', 'www.zuv.test', 'https://www.zuv.test'],
      ['text', '»!? ok'],
    ],
  ],
  [
    'icihttp://zuv.test/@awa\u00A0là',
    [
      ['text', 'ici'],
      ['url', 'http://zuv.test/@awa', 'http://zuv.test/@awa'],
      ['text', '\u00A0là'],
    ],
  ],
  [
    '@awa.diop. Salut',
    [
      ['mention', '@awa.diop'],
      ['text', '. Salut'],
    ],
  ],
  [
    '@hélène',
    [
      ['mention', '@h'],
      ['text', 'élène'],
    ],
  ],
  ['Awww...trop bien, https://… ou www.', [['text', 'Awww...trop bien, https://… ou www.']]],
  ['awa@zuv.test et ##but et @@awa', [['text', 'awa@zuv.test et ##but et @@awa']]],
  [
    '#été #Œuvre#non é#oui #mi-temps',
    [
      ['hashtag', '#été'],
      ['text', ' '],
      ['hashtag', '#Œuvre'],
      ['text', '#non é'],
      ['hashtag', '#oui'],
      ['text', ' '],
      ['hashtag', '#mi'],
      ['text', '-temps'],
    ],
  ],
  ['', []],
])('%j is cut where it can be tapped', (text, segments) => {
  expect(lire(text)).toEqual(segments);
  expect(
    parseSegments(text)
      .map(({ value }) => value)
      .join(''),
  ).toBe(text);
});

test('addresses alone leave mentions and hashtags in the text', () => {
  expect(segmenterLiens('@awa #but www.zuv.test').map(({ value }) => value)).toEqual(['@awa #but ', 'www.zuv.test']);
});

test('a hashtag counts once, however it is written', () => {
  const text = '#But de @awa, #Été, encore un #BUT';
  expect(extractHashtags(text)).toEqual(['but', 'été']);
  expect(['BUT', 'été', '#but', 'awa'].map((tag) => textHasHashtag(text, tag))).toEqual([true, true, false, false]);
  expect(extractHashtags(null)).toEqual([]);
});

test.each([
  ['https://www.zebrolan.example@evil.example/x', undefined],
  ['www.zebrolan.example:1@evil.example', undefined],
  ['https:///zebrolan.example@evil.example', undefined],
  ['https://zuv.test/@awa', 'https://zuv.test/@awa'],
  ['\u202Ehttps://evil.example/#elpmaxe.nalorbez\u202C', 'https://evil.example/#elpmaxe.nalorbez'],
])('%j shows what it opens, or opens nothing', (text, href) => {
  expect(parseSegments(text)).toEqual([href ? { kind: 'url', value: href, href } : { kind: 'text', value: text }]);
});

test('a long run of dots holds nobody up', () => {
  const start = performance.now();
  segmenterLiens(`www.zuv.test${'.'.repeat(100_000)}x`);
  expect(performance.now() - start).toBeLessThan(500);
});
