import { Hono } from 'hono';
import type { World } from '../base/world.ts';

export const maintenanceRoutes = (world: World) =>
  new Hono().get('/admin/maintenance', (c) => c.json(world.maintenance ?? { mode: 'OFF' }));
