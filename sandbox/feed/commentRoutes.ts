import { type Context, Hono } from 'hono';
import { notFound, Refusal } from '../base/refusal.ts';
import { bodyOf, signedIn, text } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { recordDeed } from '../progression/deeds.ts';
import { pageAfter } from './paging.ts';
import { comment, findPost, tellThread } from './postActs.ts';
import { commentRecord } from './postRecords.ts';
import { readEmoji } from './postRoutes.ts';
import { feedIn, type SandboxComment } from './posts.ts';

const LONGEST_COMMENT = 500;

/** The asked page of the comments that are no replies. */
export function threadsPage(c: Context, comments: SandboxComment[]) {
  const threads = comments.filter(({ parentId }) => !parentId).reverse();
  if (c.req.query('sort') === 'top') threads.sort((one, other) => other.reactions.size - one.reactions.size);
  return pageAfter(c, threads);
}

export function newComment(
  world: World,
  authorId: string,
  others: SandboxComment[],
  content: string,
  parentId: unknown,
): SandboxComment {
  if (!content || content.length > LONGEST_COMMENT) {
    throw new Refusal(422, `Un commentaire va de 1 à ${LONGEST_COMMENT} caractères.`);
  }
  const parent = others.find(({ id }) => id === parentId);
  if (parentId && !parent) throw notFound("Ce commentaire n'existe plus.");
  return {
    id: world.random.id(),
    authorId,
    content,
    createdAt: world.clock.now(),
    parentId: parent ? (parent.parentId ?? parent.id) : null,
    reactions: new Map(),
  };
}

export function commentRoutes(world: World) {
  const routes = new Hono();

  function about(c: Context) {
    const member = signedIn(world, c);
    for (const post of feedIn(world).posts) {
      const found = post.comments.find(({ id }) => id === c.req.param('id'));
      if (found) return { member, post, found };
    }
    throw notFound("Ce commentaire n'existe plus.");
  }

  routes.get('/feed/posts/:id/comments', (c) => {
    const viewer = signedIn(world, c);
    const post = findPost(world, c.req.param('id'));
    const { page, ...paging } = threadsPage(c, post.comments);
    return c.json({ comments: page.map((one) => commentRecord(world, viewer, post, one)), ...paging });
  });

  routes.post('/feed/posts/:id/comments', async (c) => {
    const member = signedIn(world, c);
    const post = findPost(world, c.req.param('id'));
    const body = await bodyOf(c);
    const written = newComment(world, member.id, post.comments, text(body.content), body.parentId);
    comment(world, post, written);
    recordDeed(world, member.id, 'comment');
    return c.json(commentRecord(world, member, post, written), 201);
  });

  routes.delete('/feed/comments/:id', (c) => {
    const { member, post, found } = about(c);
    if (found.authorId !== member.id) throw new Refusal(403, "Ce commentaire n'est pas le tien.");
    tellThread(world, post, 'feed:comment', member.id);
    post.comments = post.comments.filter(({ id, parentId }) => id !== found.id && parentId !== found.id);
    return c.body(null, 204);
  });

  routes.on(['POST', 'DELETE'], '/feed/comments/:id/react', async (c) => {
    const { member, found } = about(c);
    if (c.req.method === 'POST') found.reactions.set(member.id, readEmoji((await bodyOf(c)).emoji));
    else found.reactions.delete(member.id);
    return c.body(null, 204);
  });

  return routes;
}
