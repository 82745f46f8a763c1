import { Hono } from 'hono';
import { perWorld } from '../base/feature.ts';
import { Refusal } from '../base/refusal.ts';
import { bodyOf, signedIn, text } from '../base/requests.ts';
import type { Member, SandboxEvent } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { cardOf } from '../members/memberRecords.ts';
import { feedIn, type SandboxPost } from './posts.ts';

type Hidden = {
  /** Of posts and of events. */
  ids: Set<string>;
  authors: Map<string, { mutedAt: string }>;
  topics: Map<string, { mode: 'exclude' | 'reduce'; mutedAt: string }>;
};

const MOST_MUTED_AUTHORS = 20;
const TOPIC_MODES = new Map<unknown, 'exclude' | 'reduce'>([
  ['not_interested_topic', 'exclude'],
  ['too_much_topic', 'reduce'],
]);

const hiddenIn = perWorld(() => new Map<string, Hidden>());

function hiddenBy(world: World, { id }: Member) {
  const own = hiddenIn(world).get(id) ?? { ids: new Set(), authors: new Map(), topics: new Map() };
  hiddenIn(world).set(id, own);
  return own;
}

/** A topic that the member wants less of keeps about a third of its items, always the same ones. */
export function isShownTo(world: World, viewer: Member, event: SandboxEvent, post?: SandboxPost) {
  if (post?.authorId === viewer.id) return true;
  const { ids, authors, topics } = hiddenBy(world, viewer);
  const { id } = post ?? event;
  const mode = topics.get(event.thematic)?.mode;
  if (ids.has(id) || (post && authors.has(post.authorId))) return false;
  return !mode || (mode === 'reduce' && Number.parseInt(id.slice(0, 4), 16) % 3 === 0);
}

export function hidingRoutes(world: World) {
  const routes = new Hono();

  routes.post('/feed/hide', async (c) => {
    const { ids, authors, topics } = hiddenBy(world, signedIn(world, c));
    const { postId, eventId, reason } = await bodyOf(c);
    const post = feedIn(world).posts.find(({ id }) => id === postId);
    const event = post?.event ?? world.events.find(({ id }) => id === eventId);
    if (!event) throw new Refusal(404, "Ce contenu n'existe plus.", { error: 'feed_item_not_found' });
    const mutedAuthorId = reason === 'not_interested_author' ? post?.authorId : undefined;
    if (mutedAuthorId && !authors.has(mutedAuthorId) && authors.size >= MOST_MUTED_AUTHORS) {
      throw new Refusal(409, "Trop d'auteurs masqués.", { error: 'feed_author_mute_limit_reached' });
    }
    const [mode, mutedAt] = [TOPIC_MODES.get(reason), world.clock.iso()];
    ids.add((post ?? event).id);
    if (mutedAuthorId) authors.set(mutedAuthorId, { mutedAt });
    if (mode) topics.set(event.thematic, { mode, mutedAt });
    return c.json({ mutedAuthorId, mutedThematic: mode && event.thematic, topicMode: mode });
  });

  routes.delete('/feed/hide', async (c) => {
    const { ids } = hiddenBy(world, signedIn(world, c));
    const { postId, eventId } = await bodyOf(c);
    ids.delete(text(postId) || text(eventId));
    return c.body(null, 204);
  });

  routes.delete('/feed/mute/:kind{author|topic}/:id', (c) => {
    const { authors, topics } = hiddenBy(world, signedIn(world, c));
    (c.req.param('kind') === 'author' ? authors : topics).delete(c.req.param('id'));
    return c.body(null, 204);
  });

  routes.get('/feed/mutes', (c) => {
    const { authors, topics } = hiddenBy(world, signedIn(world, c));
    return c.json({
      authors: [...authors].map(([id, mute]) => ({ ...cardOf(world, id), ...mute })),
      topics: [...topics].map(([thematic, mute]) => ({ thematic, ...mute })),
    });
  });

  return routes;
}
