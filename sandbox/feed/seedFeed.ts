import { MINUTE } from '../base/clock.ts';
import { createRandom } from '../base/random.ts';
import type { World } from '../base/world.ts';
import { isOpen } from '../events/eventSearch.ts';
import type { Feed, Reactions, SandboxPost } from './posts.ts';
import { EMOJIS } from './postTexts.ts';
import { createWriters, type Kind } from './writers.ts';

const POSTS = 480;
/** From the newest on, so that the first page shows one of each. */
const KINDS: Kind[] = ['text', 'picture', 'bet', 'sound', 'repost', 'text', 'text', 'bet', 'text', 'picture', 'text'];
const HOT_EVERY = 7;
const OWN_EVERY = 100;

/** About ten days of posts with their reactions and comments, and the events that the house put between them. */
export function seedFeed(world: World): Feed {
  const random = createRandom(83);
  const writers = createWriters(world, random);
  const now = world.clock.now();
  const posts: SandboxPost[] = [];
  const hot: Feed['hot'] = [];

  function react(reactions: Reactions, most: number) {
    const count = Math.floor(most * random.next() ** 2);
    for (let given = 0; given < count; given += 1) reactions.set(random.pick(writers.crowd).id, random.pick(EMOJIS));
  }

  function liveOn(post: SandboxPost, rank: number) {
    react(post.reactions, 40);
    post.views = post.reactions.size * 9 + random.between(3, 40);
    for (let count = random.between(-2, 3); count > 0; count -= 1)
      post.reposters.add(writers.someoneBut(post.authorId).id);
    // One thread is longer than a page.
    const comments = rank === 5 ? 40 : random.between(rank === 0 ? 3 : -4, 5);
    const pause = Math.min(now - post.createdAt, 90 * MINUTE) / (comments + 1);
    for (let count = 1; count <= comments; count += 1) {
      const parent = count % 3 === 0 ? post.comments.findLast(({ parentId }) => !parentId) : undefined;
      const comment = writers.comment(post, Math.round(post.createdAt + count * pause), parent);
      react(comment.reactions, 9);
      post.comments.push(comment);
    }
  }

  // The oldest first: a repost quotes what stands already.
  for (let rank = POSTS - 1; rank >= 0; rank -= 1) {
    const at = now - Math.round((3 + rank * 7 + rank ** 2 / 21) * MINUTE);
    const kind = KINDS[rank % KINDS.length] ?? 'text';
    const isOwn = rank % OWN_EVERY === 12;
    const events = world.events.filter(
      ({ opensAt, bettingClosesAt, featured }) => opensAt < at && at < bettingClosesAt && !(isOwn && featured),
    );
    if (!events.length) continue;
    const quotable = kind === 'repost' && posts.slice(8).find(({ event }) => events.includes(event));
    const event = quotable ? quotable.event : random.pick(events);
    const post = writers.post(posts, event, at, kind, isOwn ? world.members[0] : undefined);
    if (post) {
      liveOn(post, rank);
      posts.unshift(post);
    }
    const fresh = events.filter(
      (one) => (rank > 60 || isOpen(world, one)) && !hot.some((shown) => shown.event === one),
    );
    if (rank % HOT_EVERY === 2 && fresh.length) hot.unshift({ event: random.pick(fresh), createdAt: at + MINUTE });
  }
  return { posts, hot };
}
