import { dedupServerItems } from '#/features/feed/cache/unifiedItems';
import type { UnifiedFeedPage } from '#/features/feed/feedItem';
import { parseSegments, textHasHashtag } from '#/ui/links/linkSegments';

export const isSameTag = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

/** Only posts whose text really carries the tag, whatever the server took for a match. */
export const postsWithHashtag = (pages: UnifiedFeedPage[] | undefined, motCle: string) =>
  dedupServerItems(pages).flatMap(({ type, data }) =>
    type === 'post' && textHasHashtag(data.content, motCle) ? data : [],
  );

/** Each link of a text once, but for the tag that the screen is about. */
export function liensDeLaPublication(content: string | null, motCle: string) {
  const links = parseSegments(content).filter(({ kind, value }) => kind !== 'text' && !isSameTag(value, `#${motCle}`));
  return links.filter((link, index) => links.findIndex(({ value }) => isSameTag(value, link.value)) === index);
}
