import { getCategory, getEventCategoryKey, getEventEmoji, libelleCategorie } from './categories';

test.each([
  ['sport', null, 'crypto', 'crypto'],
  ['ESPORTS-GAMING', null, null, 'esports_gaming'],
  ['Musique', null, null, 'divertissement'],
  ['gaming', null, null, 'esports_gaming'],
  ['xyz', 'brvm', null, 'business'],
  [null, 'records', null, 'culture_societe'],
  ['test', null, 'politique', 'autre'],
  [null, null, null, 'autre'],
])('category %p, subcategory %p and thematic %p', (category, subcategory, thematic, key) => {
  expect(getEventCategoryKey(category, subcategory, thematic)).toBe(key);
});

test('each vocabulary finds its words', () => {
  expect([libelleCategorie('POLITICS'), getCategory('POLITICS').key]).toEqual(['Politique', 'autre']);
  expect([getEventEmoji('sport', 'tennis'), getEventEmoji('sport', 'xyz')]).toEqual(['🎾', '🏆']);
});
