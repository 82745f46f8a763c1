import type { Hono } from 'hono';
import type { MemberSocket } from './channel.ts';
import type { World } from './world.ts';

/** What one folder brings to the sandbox. Its `feature.ts` says it, `features.ts` lists them all. */
export type Feature = {
  /** Served under the API's base. */
  routes?: ((world: World) => Hono)[];
  /** Fills a new world before its first request: whatever moves money can't wait until somebody asks for it. */
  seed?: (world: World) => void;
  /** Listens to a member's socket; `socket.data.session` says whose it is. */
  socket?: (socket: MemberSocket, world: World) => void;
  /** Starts telling the members what happens, and answers how to stop. */
  pushes?: (world: World) => () => void;
  /** Answers what the other members do in one moment of the world. */
  life?: (world: World) => () => void;
};

/** A feature's own state, made when it is first asked for: `const wallIn = perWorld(createWall)`. */
export function perWorld<State>(create: (world: World) => State) {
  const kept = new WeakMap<World, State>();
  return (world: World) => {
    if (!kept.has(world)) kept.set(world, create(world));
    return kept.get(world) as State;
  };
}
