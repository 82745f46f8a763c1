import { MINUTE } from '../base/clock.ts';
import { perWorld } from '../base/feature.ts';
import { createRandom } from '../base/random.ts';
import type { World } from '../base/world.ts';
import { isOpen } from '../events/eventSearch.ts';
import { comment, publish, react } from './postActs.ts';
import { feedIn } from './posts.ts';
import { EMOJIS } from './postTexts.ts';
import { createWriters, type Kind } from './writers.ts';

const KINDS: Kind[] = ['text', 'text', 'text', 'picture', 'bet', 'repost'];
/** For so long a person's post draws reactions and comments. */
const WARM_FOR = 10 * MINUTE;
/** Each of them raises a banner over the author's header. */
const MOST_REACTIONS = 3;

const playersIn = perWorld((world) => {
  const random = createRandom(89);
  return { random, writers: createWriters(world, random) };
});

/** One of the other members publishes something now, on the first event about which they have something new to say. */
export function someonePosts(world: World) {
  const { random, writers } = playersIn(world);
  const events = world.events.filter((event) => isOpen(world, event));
  for (const event of events.slice(random.between(0, events.length >> 1))) {
    const post = writers.post(feedIn(world).posts, event, world.clock.now(), random.pick(KINDS));
    if (post) return publish(world, post);
  }
}

/** About one post a minute, and an answer now and then to what a person has just published. */
export function feedLife(world: World) {
  const { random, writers } = playersIn(world);
  return () => {
    const [now, luck] = [world.clock.now(), random.next()];
    if (luck < 0.04) someonePosts(world);
    if (luck < 0.88) return;
    const post = feedIn(world).posts.find(({ isAPersons, createdAt }) => isAPersons && createdAt > now - WARM_FOR);
    if (!post) return;
    const { id } = writers.someoneBut(post.authorId);
    if (luck > 0.97 && post.comments.length < 3) comment(world, post, writers.comment(post, now));
    else if (post.reactions.size < MOST_REACTIONS && !post.reactions.has(id))
      react(world, post, id, random.pick(EMOJIS));
  };
}
