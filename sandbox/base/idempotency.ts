import type { Context, Next } from 'hono';
import { Refusal } from './refusal.ts';
import { signedIn } from './requests.ts';
import type { World } from './world.ts';

export type RememberedAnswers = Map<string, { request: string; answer: Promise<{ status: number; body: string }> }>;

/** A key seen before gets the first answer again, also while that one is still being worked out. */
export const rememberAnswers = (world: World) => async (c: Context, next: Next) => {
  const seen = world.answers;
  const key = c.req.header('x-idempotency-key');
  if (!key) return next();
  const owner = signedIn(world, c);
  const name = `${owner.id} ${key}`;
  const request = `${c.req.method} ${c.req.path} ${await c.req.text()}`;
  const first = seen.get(name);
  if (first && first.request !== request) {
    throw new Refusal(422, 'Cette clé a déjà servi à une autre demande.', { error: 'idempotency_key_reused' });
  }
  if (first) {
    const { status, body } = await first.answer;
    return new Response(body, { status, headers: { 'Content-Type': 'application/json' } });
  }
  const work = next().then(async () => ({ status: c.res.status, body: await c.res.clone().text() }));
  seen.set(name, { request, answer: work });
  if ((await work).status >= 500) seen.delete(name);
};
