import { Hono } from 'hono';
import { notFound } from '../base/refusal.ts';
import { signedIn } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { equipmentOf, inventoryOf } from './wardrobe.ts';

export const shopRoutes = (world: World) =>
  new Hono()
    .get('/shop/inventory', (c) => c.json(inventoryOf(signedIn(world, c))))
    .get('/shop/equipment', (c) => c.json(equipmentOf(signedIn(world, c))))
    .get('/shop/equipment/:id', (c) => {
      signedIn(world, c);
      const member = world.members.find(({ id }) => id === c.req.param('id'));
      if (!member) throw notFound('Ce membre est introuvable.');
      return c.json(equipmentOf(member));
    });
