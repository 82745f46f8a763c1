import { Hono } from 'hono';
import { signedIn } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { walletOverview } from './walletRecords.ts';

export const walletRoutes = (world: World) =>
  new Hono().get('/wallet/overview', (c) => c.json(walletOverview(world, signedIn(world, c))));
