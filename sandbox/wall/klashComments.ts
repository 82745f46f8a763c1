import { type Context, Hono } from 'hono';
import { perWorld } from '../base/feature.ts';
import { notFound, Refusal } from '../base/refusal.ts';
import { bodyOf, signedIn, text } from '../base/requests.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { newComment, threadsPage } from '../feed/commentRoutes.ts';
import { readEmoji } from '../feed/postRoutes.ts';
import type { SandboxComment } from '../feed/posts.ts';
import { cardOf } from '../members/memberRecords.ts';
import { notify } from '../notifications/notify.ts';
import { deedNews } from '../notifications/socialNews.ts';
import { klashDetail, posterRecord } from './klashRecords.ts';
import { type SandboxKlash, wallIn } from './klashs.ts';
import { refuseOnWall } from './wallRefusals.ts';

const commentsIn = perWorld(() => new Map<SandboxKlash, SandboxComment[]>());

export function klashCommentRoutes(world: World) {
  const routes = new Hono();
  const commentsOf = (klash: SandboxKlash) => commentsIn(world).get(klash) ?? [];

  function keep(klash: SandboxKlash, comments: SandboxComment[]) {
    commentsIn(world).set(klash, comments);
    klash.commentCount = comments.length;
  }

  /** An anonymous poster writes behind the mask of their klash. */
  const authorOf = (klash: SandboxKlash, id: string) =>
    klash.isAnonymous && id === klash.posterId
      ? { id: null, username: posterRecord(world, klash).displayName }
      : cardOf(world, id);

  const record = (viewer: Member, klash: SandboxKlash, comment: SandboxComment): Record<string, unknown> => ({
    id: comment.id,
    content: comment.content,
    createdAt: new Date(comment.createdAt).toISOString(),
    author: authorOf(klash, comment.authorId),
    parentId: comment.parentId,
    replies: commentsOf(klash)
      .filter(({ parentId }) => parentId === comment.id)
      .map((reply) => record(viewer, klash, reply)),
    reactionCount: comment.reactions.size,
    myReaction: comment.reactions.get(viewer.id) ?? null,
  });

  function onKlash(c: Context) {
    const member = signedIn(world, c);
    const klash = wallIn(world).find(c.req.param('id'));
    if (!klash) throw notFound('Ce klash est introuvable.');
    return { member, klash };
  }

  function onComment(c: Context) {
    const member = signedIn(world, c);
    for (const [klash, comments] of commentsIn(world)) {
      const found = comments.find(({ id }) => id === c.req.param('id'));
      if (found) return { member, klash, found };
    }
    throw notFound("Ce commentaire n'existe plus.");
  }

  routes.get('/wall/:id/comments', (c) => {
    const { member, klash } = onKlash(c);
    const { page, ...paging } = threadsPage(c, commentsOf(klash));
    return c.json({ comments: page.map((comment) => record(member, klash, comment)), ...paging });
  });

  routes.post('/wall/:id/comments', async (c) => {
    const { member, klash } = onKlash(c);
    const { content, parentId } = await bodyOf(c);
    if (!klash.commentsEnabled) throw refuseOnWall('wall_comments_closed');
    const written = newComment(world, member.id, commentsOf(klash), text(content), parentId);
    keep(klash, [...commentsOf(klash), written]);
    const about = { message: written.content, data: { wallBetId: klash.id } };
    notify(world, klash.posterId, deedNews(world, 'WALL_BET_COMMENTED', member.id, about));
    return c.json(record(member, klash, written), 201);
  });

  routes.patch('/wall/:id/comments', async (c) => {
    const { member, klash } = onKlash(c);
    if (klash.posterId !== member.id) throw new Refusal(403, "Ce klash n'est pas le tien.");
    klash.commentsEnabled = (await bodyOf(c)).enabled === true;
    return c.json(klashDetail(world, member, klash));
  });

  routes.delete('/wall/comments/:id', (c) => {
    const { member, klash, found } = onComment(c);
    if (![found.authorId, klash.posterId].includes(member.id))
      throw new Refusal(403, "Ce commentaire n'est pas le tien.");
    keep(
      klash,
      commentsOf(klash).filter(({ id, parentId }) => id !== found.id && parentId !== found.id),
    );
    return c.body(null, 204);
  });

  routes.on(['POST', 'DELETE'], '/wall/comments/:id/react', async (c) => {
    const { member, found } = onComment(c);
    if (c.req.method === 'POST') found.reactions.set(member.id, readEmoji((await bodyOf(c)).emoji));
    else found.reactions.delete(member.id);
    return c.body(null, 204);
  });

  return routes;
}
