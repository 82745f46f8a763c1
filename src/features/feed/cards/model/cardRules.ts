import { DeepLinks } from '#/core/links/shareLinks';
import type { Post } from '#/features/feed/post';

/** A longer text is folded. */
export const LIGNES_DU_TEXTE = 4;

/** Who adds words or a voice to what they repost quotes it: that is a post of their own. */
function saysMore({ content, audioUrl }: Post, original: Post) {
  return Boolean((content && content !== original.content) || (audioUrl && audioUrl !== original.audioUrl));
}

export function cardKind(post: Post): 'event' | 'repost' | 'post' {
  const { type, event, originalPost } = post;
  if (type === 'HOT_EVENT' && event) return 'event';
  return type === 'REPOST' && originalPost && !saysMore(post, originalPost) ? 'repost' : 'post';
}

/** An event that the feed shows as a post. */
export const isHotPost = ({ type, id }: Post) => type === 'HOT_EVENT' || id.startsWith('hot-');

interface WaysToRepost {
  isOwnPost: boolean;
  plain: boolean;
  quote: boolean;
}

/** What a press on the repost control does. A plain repost of a reposted post takes it back. */
export function repostStep(post: Post, { isOwnPost, plain, quote }: WaysToRepost): 'plain' | 'quote' | 'choose' | null {
  if (isOwnPost) return null;
  if (post.isReposted && plain) return 'plain';
  const canQuote = quote && Boolean(post.event?.id);
  if (plain && post.type !== 'HOT_EVENT') return canQuote ? 'choose' : 'plain';
  return canQuote ? 'quote' : null;
}

export function postLink(post: Post): string | null {
  if (isHotPost(post)) return post.event?.id ? DeepLinks.event(post.event.id) : null;
  return post.__isPending ? null : DeepLinks.post(post.id);
}

export const postShareText = ({ content, event }: Post) =>
  [content, event?.title].filter(Boolean).join(' — ') || 'Zebrolan';
