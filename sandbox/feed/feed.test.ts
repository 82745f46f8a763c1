import { createApi } from '../api.ts';
import { createMishaps } from '../base/mishaps.ts';
import { createWorld } from '../base/world.ts';
import { isOpen } from '../events/eventSearch.ts';
import { someonePosts } from './feedLife.ts';
import { feedIn } from './posts.ts';

function open() {
  const world = createWorld();
  const api = createApi(world, createMishaps());
  const as = (name: string) => async (line: string, body?: object) => {
    const [method, path] = line.split(' ');
    const member = world.findMember(name);
    const headers = { authorization: `Bearer ${member && world.sessions.open(member).accessToken}` };
    const sent = body instanceof FormData ? body : body && JSON.stringify(body);
    const answer = await api.request(`/api/v1${path}`, { method, headers, body: sent });
    return { code: answer.status, ...JSON.parse((await answer.text()) || '{}') };
  };
  return { world, me: as('noor'), karim: as('karim_b') };
}

test('the whole feed is paged without a hole or a double, while members go on posting', async () => {
  const { world, me } = open();
  const { posts, hot } = feedIn(world);
  const expected = posts.length + hot.length;
  const ids: string[] = [];
  for (let cursor: string | null = ''; cursor !== null; someonePosts(world)) {
    const page = await me(`GET /feed/unified?limit=50&cursor=${cursor}`);
    ids.push(...page.items.map(({ data }: { data: { id: string } }) => data.id));
    cursor = page.nextCursor;
  }
  expect(expected).toBeGreaterThan(500);
  expect([ids.length, new Set(ids).size]).toEqual([expected, expected]);
});

test('a prediction is published once, with its picture and its sound, and others answer it', async () => {
  const { world, me, karim } = open();
  const upload = (kind: string, type: string) => {
    const form = new FormData();
    form.append('file', new File(['…'], 'file', { type }));
    return me(`POST /media/upload/${kind}`, form);
  };
  const [image, sound] = [await upload('post-image', 'image/png'), await upload('post-audio', 'audio/webm')];
  const event = world.events.find((one) => one.featured && isOpen(world, one));
  const body = {
    eventId: event?.id,
    predictedIssue: event?.outcomes[0]?.code,
    imageUrl: image.url,
    audioUrl: sound.url,
  };
  const { id, ...post } = await me('POST /feed/posts', body);
  expect(post).toMatchObject({ code: 201, imageUrl: image.url, audioUrl: sound.url });
  expect(await me('POST /feed/posts', body)).toMatchObject({ error: 'pronostic_already_exists', existingPostId: id });

  expect((await me('GET /predictions?limit=1')).data).toMatchObject([
    { eventId: event?.id, issue: body.predictedIssue },
  ]);

  const comment = await karim(`POST /feed/posts/${id}/comments`, { content: 'Vraiment ?' });
  await me(`POST /feed/posts/${id}/comments`, { content: 'Oui.', parentId: comment.id });
  await karim(`POST /feed/posts/${id}/react`, { emoji: '❤️' });
  await karim(`POST /feed/posts/${id}/repost`);
  expect(await me(`GET /feed/posts/${id}`)).toMatchObject({ commentCount: 2, repostCount: 1, reactions: { total: 1 } });
  expect((await me(`GET /feed/posts/${id}/comments`)).comments).toMatchObject([{ replies: [{ content: 'Oui.' }] }]);
  expect([
    (await karim(`DELETE /feed/posts/${id}`)).code,
    (await me(`DELETE /feed/comments/${comment.id}`)).code,
  ]).toEqual([403, 403]);
});

test('a muted author leaves the feed of that member alone, until the mute is lifted', async () => {
  const { me, karim } = open();
  const first = async (as: typeof me) => (await as('GET /feed')).posts[0].id;
  const postId = await first(me);
  const { mutedAuthorId } = await me('POST /feed/hide', { postId, reason: 'not_interested_author' });
  await me('DELETE /feed/hide', { postId });
  expect(await first(me)).not.toBe(postId);
  expect(await first(karim)).toBe(postId);
  await me(`DELETE /feed/mute/author/${mutedAuthorId}`);
  expect(await first(me)).toBe(postId);
});
