import { waitFor } from '@testing-library/react-native';
import { answerRequests, type GivenAnswer } from '#/core/api/testAnswers';
import { queryKeys } from '#/core/cache/queryKeys';
import { purgerEtatsDeSession } from '#/core/session/purge';
import { later, newClient } from '#/core/session/testMember';
import { reagirDansPublications } from '#/features/feed/cache/postPatches';
import { unifiedFeedKey } from '#/features/feed/queries/feedKeys';
import { aPost, paged, postItem } from '#/features/feed/testPosts';
import { recountPost, refreshPost } from './refreshPost';

const FEED = unifiedFeedKey({});
const likes = (total: number) => ({ total, emojis: { '❤️': total }, myReaction: null });

function askedTwice() {
  const client = newClient();
  client.setQueryData(FEED, paged({ items: [postItem('p')] }));
  const waiting = [later<GivenAnswer>(), later<GivenAnswer>()];
  const coming = waiting.map(({ answer }) => answer);
  answerRequests(() => coming.shift() ?? 'cut');
  const done = [recountPost(client, 'p'), recountPost(client, 'p')];
  const answer = async (rank: number, total: number) => {
    await waiting[rank]?.arrive({ body: aPost('p', { reactions: likes(total), commentCount: total }) });
    await done[rank];
  };
  return { client, answer };
}

const shown = (fields: object) => ({ pages: [{ items: [{ data: fields }] }] });

test('an answer that was overtaken changes nothing', async () => {
  const { client, answer } = askedTwice();
  await answer(1, 2);
  await answer(0, 1);
  expect(client.getQueryData(FEED)).toMatchObject(shown({ reactions: { total: 2 }, commentCount: 2 }));
});

test("the member's own like outlives an answer from before it", async () => {
  const { client, answer } = askedTwice();
  client.setQueryData(FEED, (feed) => reagirDansPublications(feed, 'p', '🔥'));
  await answer(1, 2);
  expect(client.getQueryData(FEED)).toMatchObject(shown({ reactions: { myReaction: '🔥' }, commentCount: 2 }));
});

test("an answer doesn't cross a sign-out", async () => {
  const { client, answer } = askedTwice();
  purgerEtatsDeSession();
  await answer(1, 2);
  expect(client.getQueryData(FEED)).toMatchObject(shown({ commentCount: 0 }));
});

test("a reaction reaches the post on its author's profile", async () => {
  const client = newClient();
  const profile = queryKeys.feed.userPosts('lea');
  client.setQueryData(profile, paged({ data: [aPost('p')] }));
  answerRequests(() => ({ body: aPost('p', { reactions: likes(3) }) }));
  refreshPost(client, 'p');
  const counted = { pages: [{ data: [{ reactions: { total: 3 } }] }] };
  await waitFor(() => expect(client.getQueryData(profile)).toMatchObject(counted));
});
