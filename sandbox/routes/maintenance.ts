import { Hono } from 'hono';
import type { World } from '../world/world.ts';

export const maintenanceRoutes = (world: World) =>
  new Hono().get('/admin/maintenance', (c) => c.json(world.maintenance ?? { mode: 'OFF' }));
