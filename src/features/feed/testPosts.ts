import type { ServedItem } from './feedItem';
import type { Post } from './post';

export const aPost = (id: string, fields: Partial<Post> = {}): Post => ({
  id,
  type: 'PRONOSTIC',
  content: null,
  author: { id: 'awa', username: 'awa' },
  event: null,
  predictedIssue: 'A',
  bet: null,
  reactions: { total: 0, emojis: {}, myReaction: null },
  commentCount: 0,
  repostCount: 0,
  isBookmarked: false,
  isReposted: false,
  ...fields,
});

export const postItem = (id: string, fields?: Partial<Post>): ServedItem => ({
  type: 'post',
  data: aPost(id, fields),
  priority: 0,
});

export const paged = <Page>(...pages: Page[]) => ({ pages, pageParams: pages.map((_page, index) => index) });
