import type { Post } from '#/features/feed/post';

/** A post that two pages have served keeps its first place. */
export const uniquePosts = (posts: Post[]) => [...new Map(posts.map((post) => [post.id, post])).values()];
