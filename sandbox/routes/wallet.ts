import { Hono } from 'hono';
import { walletOverview } from '../records/wallet.ts';
import { signedIn } from '../requests.ts';
import type { World } from '../world/world.ts';

export const walletRoutes = (world: World) =>
  new Hono().get('/wallet/overview', (c) => c.json(walletOverview(world, signedIn(world, c))));
