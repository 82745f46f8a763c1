import { HOUR, MINUTE } from '../../../sandbox/base/clock.ts';
import type { World } from '../../../sandbox/base/world.ts';
import { feedIn } from '../../../sandbox/feed/posts.ts';
import { friendOf, manyOf } from './people.ts';

/** The last of the feed, so that its first pages stay as they are. */
export function discussedPost(world: World) {
  const post = feedIn(world).posts.at(-1);
  if (!post) throw new Error('The sandbox has no post.');
  return post;
}

/** Old posts of the friend, of every kind, and a long thread under the oldest. */
export function addPosts(world: World) {
  const { posts } = feedIn(world);
  const oldest = discussedPost(world).createdAt;
  const authorId = friendOf(world).id;
  for (const [rank, like] of manyOf(posts).entries()) {
    posts.push({ ...like, id: world.random.id(), authorId, createdAt: oldest - (rank + 1) * HOUR, comments: [] });
  }
  const post = discussedPost(world);
  let threadId: string | null = null;
  for (const [rank, like] of manyOf(posts.flatMap(({ comments }) => comments)).entries()) {
    const id = world.random.id();
    const parentId = like.parentId && threadId;
    post.comments.push({ ...like, id, parentId, createdAt: post.createdAt + rank * MINUTE });
    if (!parentId) threadId = id;
  }
}
