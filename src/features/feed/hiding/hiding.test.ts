import { QueryClient } from '@tanstack/react-query';
import { answerRequests, type GivenAnswer } from '#/core/api/testAnswers';
import { queryClient } from '#/core/cache/queryClient';
import { purgerEtatsDeSession } from '#/core/session/purge';
import { toast } from '#/core/toast';
import { sessionStore } from '#/features/auth/sessionActions';
import { paged, postItem } from '#/features/feed/testPosts';
import { masquagesDuFil as store } from './masquagesDuFil';
import { cleDuRetenu } from './motifs';
import { retirerDuFil } from './useConfirmationDesMasquages';

let sent: string[];
let told: string[];
let answers: GivenAnswer[];
answerRequests(({ method, url, data }) => {
  sent.push(`${method} ${url} ${JSON.parse(data ?? '{}').reason ?? ''}`.trim());
  return answers.shift() ?? {};
});
// Any other error is left out while the server is away.
toast.subscribe(({ message, isOutcome }) => isOutcome && told.push(message));
const settled = () => new Promise((resolve) => setTimeout(resolve, 20));

beforeEach(() => {
  [sent, told, answers] = [[], [], []];
  store.masquer('p1', { postId: 'p1' });
});
afterEach(purgerEtatsDeSession);

test.each([
  ['undone', () => store.annuler('p1')],
  ['signed out', purgerEtatsDeSession],
])('%s before it was sent, nothing is sent', async (_name, act) => {
  act();
  expect(await store.confirmerTout()).toEqual({ cles: [], cibles: [] });
  expect(sent).toEqual([]);
});

test('undone while the reason is on its way: the hide and the mute are lifted after it', async () => {
  answers = [{ body: { mutedAuthorId: 'awa' } }];
  store.motiver('p1', 'auteur');
  store.motiver('p1', 'spam');
  store.annuler('p1');
  expect(store.etat('p1')).toBeUndefined();
  await settled();
  expect(sent).toEqual(['post /feed/hide not_interested_author', 'delete /feed/hide', 'delete /feed/mute/author/awa']);
});

test('what else the muted author wrote leaves the feed at once, and the placeholder stays', async () => {
  const queryKey = ['feed', 'unified', 'all', ''];
  const by = (id: string, author: string) => postItem(id, { author: { id: author, username: author } });
  queryClient.setQueryData(queryKey, paged({ items: [by('p1', 'awa'), by('p2', 'awa'), by('p3', 'lea')] }));
  answers = [{ body: { mutedAuthorId: 'awa' } }];
  store.motiver('p1', 'auteur');
  await settled();
  expect(queryClient.getQueryData(queryKey)).toEqual(paged({ items: [by('p1', 'awa'), by('p3', 'lea')] }));
  queryClient.clear();
});

test('what the member has said on a muted topic stays, a shared bet like a prediction', async () => {
  const queryKey = ['feed', 'unified', 'all', ''];
  const event = { id: 'e1', title: 'Finale', thematic: 'SPORT' };
  const by = (id: string, author: string) => postItem(id, { event, author: { id: author, username: author } });
  queryClient.setQueryData(queryKey, paged({ items: [by('p1', 'awa'), by('p2', 'me'), by('p3', 'lea')] }));
  sessionStore.set({ user: { id: 'me' } } as ReturnType<typeof sessionStore.read>);
  answers = [{ body: { mutedThematic: 'SPORT', topicMode: 'exclude' } }];
  store.motiver('p1', 'sujet');
  await settled();
  expect(queryClient.getQueryData(queryKey)).toEqual(paged({ items: [by('p1', 'awa'), by('p2', 'me')] }));
  sessionStore.reset();
  queryClient.clear();
});

test('an undo that is refused brings the placeholder back with its reason', async () => {
  answers = [{ body: { mutedThematic: 'SPORT' } }, { status: 403 }];
  store.motiver('p1', 'sujet');
  store.annuler('p1');
  await settled();
  const entry = store.etat('p1');
  expect([entry && cleDuRetenu(entry), told.length]).toEqual(['feed.masque.retenu.sujet', 1]);
});

test('with too many muted authors the post alone is hidden, and no more is promised', async () => {
  answers = [{ status: 409, body: { error: 'feed_author_mute_limit_reached' } }];
  store.motiver('p1', 'auteur');
  await settled();
  const entry = store.etat('p1');
  expect(sent.at(-1)).toBe('post /feed/hide not_interested');
  expect([entry && cleDuRetenu(entry), told]).toEqual(['feed.masque.merci', [expect.stringContaining('auteurs')]]);
});

test('a batch confirms what the server took, and a late page does not bring it back', async () => {
  store.masquer('p2', { postId: 'p2' });
  answers = [{}, { status: 404, body: { error: 'feed_item_not_found' } }];
  const { cibles } = await store.confirmerTout();
  expect([cibles, store.etat('p2')]).toEqual([[{ postId: 'p1' }], undefined]);

  const client = new QueryClient();
  const queryKey = ['feed', 'unified', 'all', ''];
  retirerDuFil(client, cibles);
  await client.fetchQuery({ queryKey, queryFn: () => paged({ items: [postItem('p1'), postItem('p2')] }) });
  expect(client.getQueryData(queryKey)).toEqual(paged({ items: [postItem('p2')] }));
  client.clear();
});
