import { type Context, Hono, type Next } from 'hono';
import { inLanguageOf } from './base/englishRefusals.ts';
import { perWorld } from './base/feature.ts';
import { rememberAnswers } from './base/idempotency.ts';
import type { Mishaps } from './base/mishaps.ts';
import { notFound, Refusal } from './base/refusal.ts';
import { readUpload } from './base/requests.ts';
import type { World } from './base/world.ts';
import { FEATURES } from './features.ts';

const seedOnce = perWorld((world) => {
  for (const { seed } of FEATURES) seed?.(world);
});

const OPEN_IN_MAINTENANCE = ['/api/v1/health', '/api/v1/admin/maintenance'];

export const answerError = (world: World) => (error: Error, c: Context) => {
  if (error instanceof SyntaxError || error instanceof URIError)
    return c.json({ message: 'La demande est illisible.' }, 400);
  if (!(error instanceof Refusal)) {
    console.error(error);
    return c.json({ message: 'Erreur du serveur.' }, 500);
  }
  const { retryAfterSec } = error.details;
  if (typeof retryAfterSec === 'number') c.header('Retry-After', String(retryAfterSec));
  return c.json({ message: inLanguageOf(world, c, error.message), ...error.details }, error.status);
};

/** The REST API, ready to be asked with `request('/api/v1/events')`, with or without a server around it. */
export function createApi(world: World, mishaps: Mishaps) {
  const refuseInMaintenance = async (c: Context, next: Next) => {
    const { maintenance } = world;
    const isRead = c.req.method === 'GET';
    if (maintenance && !OPEN_IN_MAINTENANCE.includes(c.req.path) && (maintenance.mode === 'LOCKDOWN' || !isRead)) {
      throw new Refusal(503, 'Zebrolan est en maintenance.', { code: 'maintenance', ...maintenance });
    }
    await next();
  };

  seedOnce(world);
  const api = new Hono().basePath('/api/v1');
  api.use(mishaps.middleware, refuseInMaintenance, rememberAnswers(world), readUpload);
  api.get('/health', (c) => c.json({ status: 'ok' }));
  for (const routes of FEATURES.flatMap((feature) => feature.routes ?? [])) api.route('/', routes(world));
  api.all('*', () => {
    throw notFound('Cette adresse ne mène nulle part.');
  });
  api.onError(answerError(world));
  return api;
}
