import type { Context } from 'hono';
import { readsEnglish } from '../base/englishRefusals.ts';
import { mediumUrl } from '../base/media.ts';
import { signedIn } from '../base/requests.ts';
import type { Member, SandboxEvent } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { eventRecord } from '../events/eventRecords.ts';
import { cardOf } from '../members/memberRecords.ts';
import { pictureUrl } from '../pictures/pictureUrl.ts';
import { progressOf } from '../predictions/standing.ts';
import { bookmarksOf } from './bookmarks.ts';
import { feedIn, type Reactions, type SandboxComment, type SandboxPost } from './posts.ts';
import { predictionOf } from './writers.ts';

const iso = (moment: number) => new Date(moment).toISOString();

export const textOfPost = ({ texts }: SandboxPost) => Object.values(texts)[0] ?? '';

function authorRecord(world: World, id: string, english: boolean) {
  const author = world.members.find((member) => member.id === id);
  const tier = author && progressOf(world, author, english).currentTier;
  return { ...cardOf(world, id), tier: tier && { name: tier.name } };
}

function reactionsRecord(reactions: Reactions, viewer: Member) {
  const emojis: Record<string, number> = {};
  for (const emoji of reactions.values()) emojis[emoji] = (emojis[emoji] ?? 0) + 1;
  return { total: reactions.size, emojis, myReaction: reactions.get(viewer.id) ?? null };
}

export function feedEventRecord(world: World, viewer: Member, event: SandboxEvent) {
  const { posts } = feedIn(world);
  return {
    ...eventRecord(world, event, viewer),
    eventRepostCount: posts.filter((post) => post.event === event && !post.bet).length,
    myPronosticPostId: predictionOf(posts, viewer.id, event)?.id ?? null,
  };
}

interface Reading {
  isQuote?: boolean;
  english?: boolean;
}

export function postRecord(
  world: World,
  viewer: Member,
  post: SandboxPost,
  { isQuote = false, english = viewer.locale?.startsWith('en') ?? false }: Reading = {},
): Record<string, unknown> {
  const { posts } = feedIn(world);
  const { bet, image, sound } = post;
  const quoted = !isQuote && post.quoted && posts.includes(post.quoted) ? post.quoted : undefined;
  // Somebody who quotes a post says something of their own: it is a prediction like any other.
  const isPlain = quoted && Object.keys(post.texts).length === 0;
  const type = isPlain ? 'REPOST' : 'PRONOSTIC';
  return {
    id: post.id,
    type: bet ? 'BET_HIGHLIGHT' : type,
    content: textOfPost(post) || null,
    lang: Object.keys(post.texts)[0],
    createdAt: iso(post.createdAt),
    author: authorRecord(world, post.authorId, english),
    event: feedEventRecord(world, viewer, post.event),
    predictedIssue: bet || isPlain ? null : post.issue,
    bet: bet ? { id: bet.id, issue: bet.issue, amount: bet.amount, audience: 'PUBLIC' } : null,
    trendingScore: null,
    reactions: reactionsRecord(post.reactions, viewer),
    commentCount: post.comments.length,
    repostCount: post.reposters.size + posts.filter((one) => one.quoted === post).length,
    viewCount: post.views,
    isBookmarked: bookmarksOf(world, viewer.id).has(post.id),
    isReposted: post.reposters.has(viewer.id),
    audioUrl: sound ? mediumUrl(world, sound.medium) : null,
    audioDuration: sound?.duration ?? null,
    waveform: sound?.waveform ?? null,
    imageUrl: pictureUrl(world, image?.picture),
    imageWidth: image?.width ?? null,
    imageHeight: image?.height ?? null,
    ...(quoted && { originalPost: postRecord(world, viewer, quoted, { isQuote: true, english }) }),
  };
}

/** A post as the member who asks for it reads it. */
export const askedPost = (world: World, c: Context, post: SandboxPost) =>
  postRecord(world, signedIn(world, c), post, { english: readsEnglish(world, c) });

export const commentRecord = (
  world: World,
  viewer: Member,
  post: SandboxPost,
  comment: SandboxComment,
): Record<string, unknown> => ({
  id: comment.id,
  content: comment.content,
  createdAt: iso(comment.createdAt),
  author: cardOf(world, comment.authorId),
  parentId: comment.parentId,
  replies: post.comments
    .filter(({ parentId }) => parentId === comment.id)
    .map((reply) => commentRecord(world, viewer, post, reply)),
  reactionCount: comment.reactions.size,
  myReaction: comment.reactions.get(viewer.id) ?? null,
});
