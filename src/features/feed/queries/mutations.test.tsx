import { act, renderHook, waitFor } from '@testing-library/react-native';
import { answerRequests, type GivenAnswer } from '#/core/api/testAnswers';
import { queryKeys } from '#/core/cache/queryKeys';
import { serializeSync } from '#/core/cache/savedText';
import { purgerEtatsDeSession } from '#/core/session/purge';
import { later, memberOf, newClient } from '#/core/session/testMember';
import { toast } from '#/core/toast';
import { AuthContext, type AuthContextValue } from '#/features/auth/useAuth';
import '#/i18n/i18n';
import { dehydrate } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { useRetirerEnregistrement } from '#/features/feed/bookmarks/useRetirerEnregistrement';
import { aPost, paged, postItem } from '#/features/feed/testPosts';
import { setAppPhase } from '#/platform/appState/fake';
import { unifiedFeedKey } from './feedKeys';
import { useComments } from './feedQueries';
import { useReactToPost } from './postMutations';
import { useCreatePronostic } from './publications';

const FEED = unifiedFeedKey({});
const SAVED = queryKeys.feed.bookmarks;
const entry = { id: 's1', post: aPost('p1') };
const told = jest.fn();
toast.subscribe(told);

async function open() {
  told.mockClear();
  const client = newClient();
  client.setQueryData(FEED, paged({ items: [postItem('p1')] }));
  client.setQueryData(SAVED, paged({ data: [entry] }));
  const waiting = new Map<string, ReturnType<typeof later<GivenAnswer>>>();
  answerRequests(({ url = '' }) => waiting.set(url, later()).get(url)?.answer ?? 'cut');
  const Member = memberOf(client);
  const auth = { user: { id: 'me', username: 'noor' } } as AuthContextValue;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Member>
      <AuthContext value={auth}>{children}</AuthContext>
    </Member>
  );
  const { result, unmount } = await renderHook(
    () => ({
      publish: useCreatePronostic().mutate,
      react: useReactToPost().mutate,
      unsave: useRetirerEnregistrement(SAVED),
      comments: useComments('p1').data,
    }),
    { wrapper },
  );
  const answer = async (url: string, given: GivenAnswer) => {
    await waitFor(() => expect(waiting.has(url)).toBe(true));
    const asked = waiting.get(url);
    waiting.delete(url);
    await asked?.arrive(given);
  };
  const ids = () => JSON.stringify(client.getQueryData(FEED))?.match(/(?<="data":\{"id":")[a-z]+\d?/g);
  const publish = () => act(async () => result.current.publish({ eventId: 'e1', predictedIssue: 'A' }));
  const like = () => act(async () => result.current.react({ postId: 'p1', emoji: '❤️', isGiven: false }));
  return { client, result, unmount, waiting, answer, ids, publish, like };
}

test('a post shows at once, is never saved so, and outlasts a like that fails after it', async () => {
  const { client, answer, ids, publish, like } = await open();
  const ranking = queryKeys.predictions.devin('season');
  client.setQueryData(ranking, []);
  await like();
  await publish();
  expect(ids()).toEqual(['temp', 'p1']);
  expect(serializeSync({ timestamp: 0, buster: '', clientState: dehydrate(client) })).not.toContain('temp-');
  await answer('/feed/posts', { body: aPost('new') });
  await answer('/feed/posts/p1/react', { status: 400 });
  await waitFor(() => expect(told).toHaveBeenCalledTimes(2));
  expect(ids()).toEqual(['new', 'p1']);
  expect([FEED, ranking].map((key) => client.getQueryState(key)?.isInvalidated)).toEqual([true, true]);
});

test.each([
  [409, { error: 'pronostic_already_exists' }, []],
  [409, { error: 'other' }, ['Tu as déjà publié un pronostic sur cet événement.']],
  [500, { message: 'Les pronostics dorment.' }, ['Les pronostics dorment.']],
])('refused with %d %j, the post leaves even a feed that has changed since', async (status, body, messages) => {
  const { answer, ids, publish, like } = await open();
  await publish();
  await like();
  await answer('/feed/posts', { status, body });
  if (status === 500) await answer('/feed/users/me/posts', { body: { data: [] } });
  await waitFor(() => expect(ids()).toEqual(['p1']));
  expect(told.mock.calls.map(([{ message }]) => message)).toEqual(messages);
});

test.each([
  ['is gone leaves the lists', 404, [], "Cette publication n'existe plus."],
  ['is still there stays', 200, ['p1'], "Ta réaction n'a pas été envoyée."],
])('a post that %s when a like on it is refused', async (_name, status, left, message) => {
  const { answer, ids, like } = await open();
  await like();
  await answer('/feed/posts/p1/react', { status: 404 });
  await answer('/feed/posts/p1', { status, body: aPost('p1') });
  await waitFor(() => expect(told).toHaveBeenCalledWith(expect.objectContaining({ message })));
  expect(ids() ?? []).toEqual(left);
});

test('a like is one request, and taken back it stays so, whatever was read between the two answers', async () => {
  const { client, result, answer, waiting, like } = await open();
  await like();
  await act(async () => result.current.react({ postId: 'p1', emoji: '❤️', isGiven: true }));
  const withLike = { ...aPost('p1'), reactions: { total: 1, emojis: { '❤️': 1 }, myReaction: '❤️' } };
  client.setQueryData(FEED, paged({ items: [{ ...postItem('p1'), data: withLike }] }));
  await answer('/feed/posts/p1/react', {});
  await answer('/feed/posts/p1/react', {});
  const reactions = { total: 0, myReaction: null };
  await waitFor(() =>
    expect(client.getQueryData(FEED)).toMatchObject({ pages: [{ items: [{ data: { reactions } }] }] }),
  );
  expect(waiting.has('/feed/posts/p1')).toBe(false);
});

test('a like lets comments that are on their first way arrive', async () => {
  const { result, answer, like } = await open();
  await like();
  await answer('/feed/posts/p1/comments', { body: { comments: [] } });
  await waitFor(() => expect(result.current.comments).toBeDefined());
});

test.each([
  ['undone, it is back and nothing is sent', () => told.mock.calls[0]?.[0].action.onPress(), [entry], false],
  ['when the screen closes, it is sent at once', () => {}, [], true],
  ['after a sign-out, it is not sent for somebody else', purgerEtatsDeSession, [], false],
])('a saved post is taken out: %s', async (_name, then, data, isSent) => {
  purgerEtatsDeSession();
  const { client, result, unmount, waiting } = await open();
  await act(async () => result.current.unsave(entry));
  await act(async () => then());
  await unmount();
  await act(() => new Promise((resolve) => setTimeout(resolve, 20)));
  expect(client.getQueryData(SAVED)).toEqual(paged({ data }));
  expect(waiting.has('/feed/bookmark')).toBe(isSent);
});

test('undone while its removal is on its way, as when the app was left, it is saved anew and stays in the list', async () => {
  purgerEtatsDeSession();
  const { client, result, answer } = await open();
  await act(async () => result.current.unsave(entry));
  await act(async () => setAppPhase('background'));
  await act(async () => setAppPhase('active'));
  await act(async () => told.mock.calls[0]?.[0].action.onPress());
  await answer('/feed/bookmark', { body: { bookmarked: false } });
  await answer('/feed/bookmark', { body: { bookmarked: true } });
  await waitFor(() => expect(client.getQueryData(SAVED)).toMatchObject(paged({ data: [{ id: 's1' }] })));
});
