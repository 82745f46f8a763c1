import { type Context, Hono, type Next } from 'hono';
import { rememberAnswers } from './idempotency.ts';
import type { Mishaps } from './mishaps.ts';
import { notFound, Refusal } from './refusal.ts';
import { betRoutes } from './routes/bets.ts';
import { bookmarkRoutes } from './routes/bookmarks.ts';
import { conversationRoutes } from './routes/conversations.ts';
import { eventChatRoutes } from './routes/eventChat.ts';
import { eventRoutes } from './routes/events.ts';
import { freePredictionRoutes } from './routes/freePredictions.ts';
import { legalRoutes } from './routes/legal.ts';
import { maintenanceRoutes } from './routes/maintenance.ts';
import { marketRoutes } from './routes/marketData.ts';
import { matchChatRoutes } from './routes/matchChat.ts';
import { notificationRoutes } from './routes/notifications.ts';
import { onboardingRoutes } from './routes/onboarding.ts';
import { passwordRoutes } from './routes/passwords.ts';
import { predictionRoutes } from './routes/predictions.ts';
import { profileRoutes } from './routes/profile.ts';
import { referralRoutes } from './routes/referrals.ts';
import { regionalRoutes } from './routes/regional.ts';
import { sessionRoutes } from './routes/sessions.ts';
import { socialRoutes } from './routes/social.ts';
import { syncRoutes } from './routes/sync.ts';
import { twoFactorRoutes } from './routes/twoFactor.ts';
import { walletRoutes } from './routes/wallet.ts';
import type { World } from './world/world.ts';

/** One file a feature: a new one is written in `routes/` and named here. */
const FEATURES = [
  sessionRoutes,
  twoFactorRoutes,
  passwordRoutes,
  legalRoutes,
  onboardingRoutes,
  marketRoutes,
  eventRoutes,
  eventChatRoutes,
  betRoutes,
  bookmarkRoutes,
  freePredictionRoutes,
  matchChatRoutes,
  socialRoutes,
  conversationRoutes,
  walletRoutes,
  notificationRoutes,
  predictionRoutes,
  profileRoutes,
  referralRoutes,
  regionalRoutes,
  syncRoutes,
  maintenanceRoutes,
];

const OPEN_IN_MAINTENANCE = ['/api/v1/health', '/api/v1/admin/maintenance'];

export function answerError(error: Error, c: Context) {
  if (error instanceof SyntaxError || error instanceof URIError)
    return c.json({ message: 'La demande est illisible.' }, 400);
  if (!(error instanceof Refusal)) {
    console.error(error);
    return c.json({ message: 'Erreur du serveur.' }, 500);
  }
  const { retryAfterSec } = error.details;
  if (typeof retryAfterSec === 'number') c.header('Retry-After', String(retryAfterSec));
  return c.json({ message: error.message, ...error.details }, error.status);
}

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

  const api = new Hono().basePath('/api/v1');
  api.use(mishaps.middleware, refuseInMaintenance, rememberAnswers(world));
  api.get('/health', (c) => c.json({ status: 'ok' }));
  for (const routes of FEATURES) api.route('/', routes(world));
  api.all('*', () => {
    throw notFound('Cette adresse ne mène nulle part.');
  });
  api.onError(answerError);
  return api;
}
