import { i18n } from '#/i18n/i18n';
import { categorieDepuisRoute, rechercheEnvoyee, sousLigne, triDepuisRoute } from './routeParams';

test.each([
  [undefined, 'tout'],
  ['esports_gaming', 'ESPORTS_GAMING'],
  ['esports-gaming', 'ESPORTS_GAMING'],
  ['Politique', 'POLITICS'],
  ['culture_societe', 'CULTURE_SOCIETY'],
  [' sport ', 'SPORT'],
  ['cinema', 'tout'],
])('the category of the address %p is %p', (value, expected) => {
  expect(categorieDepuisRoute(value)).toBe(expected);
});

test('orders are named exactly, anything else means popular', () => {
  const asked = ['closing-soon', 'most-bettors', 'recent', 'CLOSING-SOON', undefined];
  expect(asked.map(triDepuisRoute)).toEqual(['finProche', 'plusDeParis', 'recents', 'populaires', 'populaires']);
});

test('a search needs two letters; the count names its category', () => {
  expect([' a ', ' ab ', ''].map(rechercheEnvoyee)).toEqual(['', 'ab', '']);
  expect(sousLigne(1, 'tout', i18n.t)).toBe('1 événement');
  expect(sousLigne(12, 'SPORT', i18n.t)).toBe('12 événements · Sport');
});
