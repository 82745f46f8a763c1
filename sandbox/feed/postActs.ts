import { rooms } from '../base/channel.ts';
import { notFound } from '../base/refusal.ts';
import type { World } from '../base/world.ts';
import { cardOf } from '../members/memberRecords.ts';
import { notify } from '../notifications/notify.ts';
import { deedNews } from '../notifications/socialNews.ts';
import { feedIn, type SandboxComment, type SandboxPost } from './posts.ts';

export function findPost(world: World, id: string | undefined) {
  const post = feedIn(world).posts.find((one) => one.id === id);
  if (!post) throw notFound("Cette publication n'existe plus.");
  return post;
}

const tellAuthor = (
  world: World,
  post: SandboxPost,
  type: `FEED_POST_${'LIKED' | 'COMMENTED' | 'REPOSTED'}`,
  byId: string,
  message?: string,
) => notify(world, post.authorId, deedNews(world, type, byId, { message, data: { postId: post.id } }));

export function publish(world: World, post: SandboxPost) {
  const { posts } = feedIn(world);
  post.createdAt = Math.max(post.createdAt, (posts[0]?.createdAt ?? 0) + 1);
  posts.unshift(post);
  const authorUsername = cardOf(world, post.authorId)?.username;
  world.channel.push(rooms.everyone, 'feed:new_post', { id: post.id, authorUsername });
  if (post.quoted) {
    tellThread(world, post.quoted, 'feed:reaction', post.authorId);
    tellAuthor(world, post.quoted, 'FEED_POST_REPOSTED', post.authorId);
  }
  return post;
}

/**
 * Told to the author and to those who have commented, but not to the member who did it. What a person does is told to
 * every other person: they may have the post open in a second window. A repost is a reaction.
 */
export function tellThread(world: World, post: SandboxPost, event: 'feed:reaction' | 'feed:comment', byId: string) {
  const told = new Set([post.authorId, ...post.comments.map(({ authorId }) => authorId)]);
  const persons = world.members.filter(({ password }) => password).map(({ id }) => id);
  if (persons.includes(byId)) for (const id of persons) told.add(id);
  told.delete(byId);
  // No room at all would mean everybody.
  if (told.size > 0) world.channel.push([...told].map(rooms.member), event, { postId: post.id });
}

/** The same emoji again takes it back. */
export function react(world: World, post: SandboxPost, memberId: string, emoji: string | null) {
  if (emoji && !post.reactions.has(memberId)) tellAuthor(world, post, 'FEED_POST_LIKED', memberId);
  if (emoji === null || post.reactions.get(memberId) === emoji) post.reactions.delete(memberId);
  else post.reactions.set(memberId, emoji);
  tellThread(world, post, 'feed:reaction', memberId);
}

export function comment(world: World, post: SandboxPost, written: SandboxComment) {
  post.comments.push(written);
  tellThread(world, post, 'feed:comment', written.authorId);
  tellAuthor(world, post, 'FEED_POST_COMMENTED', written.authorId, written.content);
}
