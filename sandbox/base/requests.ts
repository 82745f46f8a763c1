import type { Context, Next } from 'hono';
import { Refusal } from './refusal.ts';
import type { World } from './world.ts';

/** The member who sends the request; refuses it when nobody is signed in. */
export const signedIn = (world: World, c: Context) =>
  world.sessions.member(c.req.header('authorization'), c.req.header('user-agent'));

/** The fields of a JSON body; each is checked where it is used. */
export async function bodyOf(c: Context): Promise<Record<string, unknown>> {
  const body: unknown = JSON.parse((await c.req.text()) || '{}');
  return typeof body === 'object' && body !== null ? { ...body } : {};
}

/** Refuses an upload that is cut off or no form at all. Routes get the form that was read here. */
export async function readUpload(c: Context, next: Next) {
  if (c.req.header('content-type')?.startsWith('multipart/')) {
    await c.req.parseBody().catch((cause) => {
      throw new SyntaxError('The upload is no form.', { cause });
    });
  }
  await next();
}

export const text = (value: unknown) => (typeof value === 'string' ? value.trim() : '');

/** ACCEPT or DECLINE, as a yes or a no. */
export function accepts(action: unknown) {
  if (action !== 'ACCEPT' && action !== 'DECLINE') throw new Refusal(400, 'Réponds par ACCEPT ou DECLINE.');
  return action === 'ACCEPT';
}
