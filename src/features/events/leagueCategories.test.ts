import { champsCategoriesAEnvoyer } from './leagueCategories';

type Asked = Parameters<typeof champsCategoriesAEnvoyer>;

test.each<[string, ...Asked, object]>([
  ['the same subjects in another order', { allowedThematics: ['SPORT', 'CRYPTO'] }, ['CRYPTO', 'SPORT'], {}],
  ['the same subjects under their older words', { allowedCategories: ['esport'] }, ['ESPORTS_GAMING'], {}],
  ['another subject', { allowedThematics: ['SPORT'] }, ['CRYPTO'], { allowedThematics: ['CRYPTO'] }],
  [
    'all, where an older list would win again',
    { allowedCategories: ['sport'] },
    [],
    { allowedThematics: [], allowedCategories: [] },
  ],
])('what is sent for %s', (_case, league, chosen, sent) => {
  expect(champsCategoriesAEnvoyer(league, chosen)).toEqual(sent);
});
