import { type Context, Hono } from 'hono';
import { notFound, Refusal } from '../base/refusal.ts';
import { bodyOf, signedIn, text } from '../base/requests.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { isOpen } from '../events/eventSearch.ts';
import { predict, predictionsBy } from '../predictions/freePredictions.ts';
import { recordDeed } from '../progression/deeds.ts';
import { findPost, publish, react, tellThread } from './postActs.ts';
import { askedPost } from './postRecords.ts';
import { type Draft, feedIn } from './posts.ts';
import { asPost, predictionOf } from './writers.ts';

const LONGEST_TEXT = 280;

const figure = (value: unknown) => (typeof value === 'number' && value > 0 ? value : null);

export function readEmoji(value: unknown) {
  const emoji = text(value);
  if (!emoji || emoji.length > 16) throw new Refusal(422, 'Cette réaction ne convient pas.');
  return emoji;
}

/** Only what was uploaded here can be attached. */
function attachments(body: Record<string, unknown>): Pick<Draft, 'image' | 'sound'> {
  const picture = /\/image\/upload\/v1\/(uploads\/[\w-]+)\.png$/.exec(text(body.imageUrl))?.[1];
  const medium = /\/files\/([\w.-]+)$/.exec(text(body.audioUrl))?.[1];
  if ((body.imageUrl && !picture) || (body.audioUrl && !medium))
    throw new Refusal(422, 'Cette pièce jointe est inconnue.');
  const waveform = Array.isArray(body.waveform) ? body.waveform.filter((level) => typeof level === 'number') : [];
  return {
    ...(picture && { image: { picture, width: figure(body.imageWidth), height: figure(body.imageHeight) } }),
    ...(medium && { sound: { medium, duration: figure(body.audioDuration) ?? 0, waveform } }),
  };
}

export function postRoutes(world: World) {
  const routes = new Hono();
  const about = (c: Context) => ({ member: signedIn(world, c), post: findPost(world, c.req.param('id')) });

  function publishFor(
    c: Context,
    member: Member,
    content: unknown,
    draft: Omit<Draft, 'authorId' | 'createdAt' | 'texts'>,
  ) {
    const fr = text(content);
    if (fr.length > LONGEST_TEXT) throw new Refusal(422, `Ton texte dépasse ${LONGEST_TEXT} caractères.`);
    const post = asPost(world.random.id(), {
      ...draft,
      authorId: member.id,
      createdAt: world.clock.now(),
      texts: { fr },
    });
    recordDeed(world, member.id, post.bet ? 'sharedBet' : 'post');
    return askedPost(world, c, publish(world, { ...post, isAPersons: true }));
  }

  routes.post('/feed/posts', async (c) => {
    const member = signedIn(world, c);
    const body = await bodyOf(c);
    const event = world.events.find(({ id }) => id === body.eventId);
    if (!event) throw notFound("Cet événement n'existe plus.");
    const issue = event.outcomes.find(({ code }) => code === body.predictedIssue)?.code;
    if (!issue) throw new Refusal(422, "Cette issue n'existe pas.");
    if (!isOpen(world, event)) throw new Refusal(400, 'Les paris sont fermés sur cet événement.');
    const existing = predictionOf(feedIn(world).posts, member.id, event);
    if (existing) {
      const details = { error: 'pronostic_already_exists', existingPostId: existing.id, existingPostHidden: false };
      throw new Refusal(409, 'Tu as déjà publié un pronostic sur cet événement.', details);
    }
    // Whoever says publicly what they believe has given their prediction, too.
    if (!predictionsBy(world, member).some(({ eventId }) => eventId === event.id)) predict(world, member, event, issue);
    const quoted = body.originalPostId ? findPost(world, text(body.originalPostId)) : undefined;
    return c.json(publishFor(c, member, body.content, { event, issue, quoted, ...attachments(body) }), 201);
  });

  routes.post('/feed/share-bet', async (c) => {
    const member = signedIn(world, c);
    const { betId, content } = await bodyOf(c);
    const bet = world.market.betsOf(member.id).find(({ id }) => id === betId);
    const event = world.events.find(({ id }) => id === bet?.eventId);
    if (!bet || !event) throw notFound("Ce pari n'existe pas.");
    if (feedIn(world).posts.some((post) => post.bet === bet)) throw new Refusal(409, 'Tu as déjà partagé ce pari.');
    return c.json(publishFor(c, member, content, { event, issue: bet.issue, bet }), 201);
  });

  routes.get('/feed/posts/:id', (c) => {
    return c.json(askedPost(world, c, about(c).post));
  });

  routes.delete('/feed/posts/:id', (c) => {
    const { member, post } = about(c);
    if (post.authorId !== member.id) throw new Refusal(403, "Cette publication n'est pas la tienne.");
    const { posts } = feedIn(world);
    posts.splice(posts.indexOf(post), 1);
    return c.body(null, 204);
  });

  routes.on(['POST', 'DELETE'], '/feed/posts/:id/react', async (c) => {
    const { member, post } = about(c);
    react(world, post, member.id, c.req.method === 'POST' ? readEmoji((await bodyOf(c)).emoji) : null);
    return c.body(null, 204);
  });

  routes.on(['POST', 'DELETE'], '/feed/posts/:id/repost', (c) => {
    const { member, post } = about(c);
    if (c.req.method === 'POST') post.reposters.add(member.id);
    else post.reposters.delete(member.id);
    tellThread(world, post, 'feed:reaction', member.id);
    return c.json({ reposted: post.reposters.has(member.id) });
  });

  routes.post('/feed/posts/:id/view', (c) => {
    about(c).post.views += 1;
    return c.body(null, 204);
  });

  routes.post('/feed/posts/:id/translate', async (c) => {
    const { texts } = about(c).post;
    const language = text((await bodyOf(c)).targetLang).slice(0, 2);
    // The sandbox knows only the texts that it wrote itself.
    if (!texts[language])
      throw new Refusal(422, "Ce texte n'a pas de traduction.", { error: 'translation_unavailable' });
    return c.json({ content: texts[language] });
  });

  return routes;
}
