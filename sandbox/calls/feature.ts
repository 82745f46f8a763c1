import { Hono } from 'hono';
import type { Feature } from '../base/feature.ts';
import { signedIn } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { openSwitchboard, unansweredCalls } from './switchboard.ts';

const callRoutes = (world: World) =>
  new Hono().get('/calls/ice-config', (c) => {
    signedIn(world, c);
    // Both ends are on this machine and need no server; an empty list would send the app to public ones.
    return c.json({ iceServers: [{ urls: 'stun:127.0.0.1:3478' }], ttl: 600 });
  });

export const callsFeature: Feature = { routes: [callRoutes], socket: openSwitchboard, life: unansweredCalls };
