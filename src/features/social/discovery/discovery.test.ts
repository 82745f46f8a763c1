import { i18n } from '#/i18n/i18n';
import type { DiscoverContext } from './discoverProfile';
import { formatStat } from './formatStat';
import { prochainOffset } from './railPages';

const similar = (sharedFollowersCount: number, ...sharedThematics: string[]): DiscoverContext => ({
  type: 'similar',
  sharedFollowersCount,
  sharedThematics,
});

test.each<[DiscoverContext, string | undefined, RegExp]>([
  [{ type: 'suggested', mutualFriendsCount: 3, mutualFriendsSample: ['awa', 'malo'] }, undefined, /awa et 2 autres$/],
  [{ type: 'suggested', mutualFriendsCount: 5, mutualFriendsSample: [] }, undefined, /^$/],
  [{ type: 'recentNetwork', followedByMyFollowersCount: 1, followedBySample: ['awa'] }, undefined, /^awa suit/],
  [similar(2), 'awa', /^2 abonnés en commun avec awa$/],
  [similar(2), undefined, /^2 abonnés en commun$/],
  [similar(0, 'POLITICS'), 'awa', /Politique$/],
  [similar(0, 'unheard-of', 'POLITICS'), 'awa', /^$/],
  [{ type: 'topPredictor', rank: 1, predictionScore: 2568 }, undefined, /2\s568 pts$/],
])('the reason for %j on the page of %s', (context, ciblePseudo, reason) => {
  expect(formatStat(context, i18n.getFixedT('fr'), { ciblePseudo, langue: 'fr' })).toMatch(reason);
});

test.each([
  [['abc'], '', 3],
  [['abc'], 'bz', 2],
  [['a-c'], '', 3],
  [['abc', 'cde'], 'a', 4],
  [['abc', 'cab'], '', undefined],
  [['abc', 'de'], '', undefined],
  [[], '', undefined],
])('after the pages %j, with %j followed, the offset is %s', (pages, followed, offset) => {
  const profiles = pages.map((page) => [...page].map((id) => (id === '-' ? null : { id })));
  expect(prochainOffset(profiles, 3, new Set(followed))).toBe(offset);
});
