import { actionsOfPost, type PostHandlers } from '#/features/feed/actions/postHandlers';
import { eventEnPost } from '#/features/feed/cache/madePosts';
import { liensDeLaPublication, postsWithHashtag } from '#/features/feed/hashtag/hashtagPosts';
import { aPost, postItem } from '#/features/feed/testPosts';
import { etatDuFil } from './etatDuFil';

const CALM = {
  elements: 0,
  publications: 0,
  enLigne: true,
  enCours: false,
  filEnErreur: false,
  recherche: false,
  filtres: false,
};

test.each([
  [
    { elements: 2, enLigne: false, filEnErreur: true },
    { type: 'liste', bandeau: 'horsLigne' },
  ],
  [
    { elements: 2, publications: 1, filEnErreur: true },
    { type: 'liste', bandeau: 'pasAJour' },
  ],
  [
    { elements: 2, filEnErreur: true, murEnErreur: true },
    { type: 'liste', bandeau: 'panne' },
  ],
  [
    { elements: 2, murEnErreur: true },
    { type: 'liste', bandeau: 'klashs' },
  ],
  [{ enLigne: false, enCours: true }, { type: 'horsLigne' }],
  [{ enCours: true, filEnErreur: true }, { type: 'chargement' }],
  [{ murEnErreur: true, recherche: true }, { type: 'panne' }],
  [
    { recherche: true, filtres: true },
    { type: 'vide', motif: 'recherche' },
  ],
  [{}, { type: 'vide', motif: 'rien' }],
])('%j shows %j', (facts, etat) => expect(etatDuFil({ ...CALM, ...facts })).toEqual(etat));

const event = { id: 'e1', title: 'E' };

test.each([
  [
    "another's post",
    aPost('p', { event }),
    'Bookmark Comment EventPress Parier PostPress React Report Repost RepostPost UserPress UserPressIn',
  ],
  [
    'an own post',
    aPost('p', { author: { id: 'me', username: 'noor' } }),
    'Bookmark Comment Delete Parier PostPress React RepostPost UserPress UserPressIn',
  ],
  ['an event', eventEnPost(event), 'Bookmark EventPress Parier PostPress Repost'],
  ['a post on its way', aPost('temp-1', { __isPending: true }), ''],
])('%s offers its own actions', (_name, post, offered) => {
  const handlers = new Proxy({} as PostHandlers, { get: (_all, name) => (name === 'currentUserId' ? 'me' : () => {}) });
  const given = Object.entries(actionsOfPost(post, handlers)).flatMap(([name, action]) =>
    action ? name.slice(2) : [],
  );
  expect(given.sort().join(' ')).toBe(offered);
});

test('a hashtag lists the posts that really carry it, and their other links once', () => {
  const items = [postItem('a', { content: 'Allez #FOOT' }), postItem('b', { content: 'baby#foot #football' })];
  expect(postsWithHashtag([{ items, hasMore: false }], 'foot').map(({ id }) => id)).toEqual(['a']);
  expect(liensDeLaPublication('#Foot @Awa @awa #can', 'foot').map(({ value }) => value)).toEqual(['@Awa', '#can']);
});
