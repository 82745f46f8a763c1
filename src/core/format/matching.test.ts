import { contientRequete, decouperOccurrences, extraitAutour, filtrerResultats } from './matching';

test.each([
  ['Un Été, ÉTÉ', ' ete ', 'Un [Été], [ÉTÉ]'],
  ['😂 e\u0301te\u0301 !', 'été', '😂 [e\u0301te\u0301] !'],
  ['aaa', 'aa', '[aa]a'],
  ['ΟΔΟΣ', 'ΟΔΟΣ', '[ΟΔΟΣ]'],
  ['œuvre', 'oe', 'œuvre'],
  ['a b', 'a  b', 'a b'],
])('%s searched for %s', (text, query, marked) => {
  const pieces = decouperOccurrences(text, query);
  expect(pieces.map(({ texte, trouve }) => (trouve ? `[${texte}]` : texte)).join('')).toBe(marked);
  expect(contientRequete(text, query)).toBe(marked !== text);
});

test.each([
  ['12345but', '12345but'],
  ['1234567but', '…34567but'],
  ['un deux trois but', '…trois but'],
  ['😂😂😂but', '…😂😂😂but'],
  ['rien de tout cela', 'rien de tout cela'],
])('the snippet of %s', (text, snippet) => {
  expect(extraitAutour(text, 'but', 5)).toBe(snippet);
});

test('lists the latest thirty without a query, and every match with one', () => {
  const all = Array.from({ length: 45 }, (_, day) => ({
    id: String(day),
    texte: 'match',
    genre: day === 3 ? 'Défi' : null,
    auteur: '',
    createdAt: new Date(2026, 0, day + 1).toISOString(),
  }));
  expect(filtrerResultats(all, ' ')).toEqual(all.slice(15).reverse());
  expect(filtrerResultats(all, 'match')).toHaveLength(45);
  expect(filtrerResultats(all, 'defi')).toEqual([all[3]]);
});
