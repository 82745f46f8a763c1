import { Hono } from 'hono';
import { signedIn } from '../base/requests.ts';
import type { SandboxEvent } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { countOr, fold } from '../events/eventSearch.ts';
import { cardOf } from '../members/memberRecords.ts';
import { followedBy } from '../social/follows.ts';
import { isShownTo } from './hiding.ts';
import { pageByTime } from './paging.ts';
import { askedPost, feedEventRecord, textOfPost } from './postRecords.ts';
import { feedIn, type SandboxPost } from './posts.ts';

type Entry = { createdAt: number; event: SandboxEvent; post?: SandboxPost };

const hashtagsOf = (post: SandboxPost) =>
  textOfPost(post)
    .toLowerCase()
    .match(/(?<=(?:^|\s)#)[\p{L}\d_]+/gu) ?? ([] as string[]);

export function feedRoutes(world: World) {
  const routes = new Hono();

  function matches({ event, post }: Entry, { category, search, tag }: Record<string, string | undefined>) {
    if (category && fold(category) !== fold(event.category)) return false;
    if (tag && !(post && hashtagsOf(post).includes(tag.toLowerCase()))) return false;
    if (!search) return true;
    const text = fold(
      [event.title, post && textOfPost(post), post && cardOf(world, post.authorId)?.username].join(' '),
    );
    return fold(search)
      .split(/\s+/)
      .every((word) => text.includes(word));
  }

  routes.get('/feed/unified', (c) => {
    const viewer = signedIn(world, c);
    const { posts, hot } = feedIn(world);
    const query = c.req.query();
    const entries: Entry[] = [...hot, ...posts.map((post) => ({ createdAt: post.createdAt, event: post.event, post }))];
    const shown = entries
      .filter((entry) => matches(entry, query) && isShownTo(world, viewer, entry.event, entry.post))
      .sort((one, other) => other.createdAt - one.createdAt);
    const { page, ...paging } = pageByTime(c, shown);
    const items = page.map(({ event, post }) =>
      post
        ? { type: 'post', data: askedPost(world, c, post), priority: 1 }
        : { type: 'event', data: feedEventRecord(world, viewer, event), priority: 1 },
    );
    return c.json({ items, ...paging });
  });

  routes.get('/feed', (c) => {
    const viewer = signedIn(world, c);
    const followed = c.req.query('filter') === 'following' ? followedBy(world, viewer) : undefined;
    const shown = feedIn(world).posts.filter(
      (post) => (followed?.has(post.authorId) ?? true) && isShownTo(world, viewer, post.event, post),
    );
    const { page, ...paging } = pageByTime(c, shown);
    return c.json({ posts: page.map((post) => askedPost(world, c, post)), ...paging });
  });

  routes.get('/feed/users/:id/posts', (c) => {
    signedIn(world, c);
    const own = feedIn(world).posts.filter(({ authorId }) => authorId === c.req.param('id'));
    const { page, hasMore, nextCursor } = pageByTime(c, own);
    return c.json({ data: page.map((post) => askedPost(world, c, post)), hasMore, cursor: nextCursor });
  });

  routes.get('/feed/trending-hashtags', (c) => {
    signedIn(world, c);
    const uses = Map.groupBy(feedIn(world).posts.flatMap(hashtagsOf), (tag) => tag);
    const tags = [...uses].map(([tag, { length }]) => ({ tag, count: length }));
    return c.json(tags.sort((one, other) => other.count - one.count).slice(0, countOr(c.req.query('limit'), 8)));
  });

  return routes;
}
