import type { AddressInfo } from 'node:net';
import { createAdaptorServer } from '@hono/node-server';
import { Hono } from 'hono';
import { compress } from 'hono/compress';
import { cors } from 'hono/cors';
import { Server } from 'socket.io';
import { answerError, createApi } from './api.ts';
import { createLife } from './life.ts';
import { createMishaps } from './mishaps.ts';
import { createPages } from './pages.ts';
import { renderPicture } from './pictures/renditions.ts';
import { pushHappenings } from './pushes.ts';
import { FOR_A_YEAR, serveSite } from './site.ts';
import { openSockets } from './sockets.ts';
import { createWorld } from './world/world.ts';

type Options = {
  /** 0 takes any free port. */
  port?: number;
  /** The folder of the built web app. */
  root?: string;
  /** A world to go on with, as after a restart; a new one when absent. */
  world?: ReturnType<typeof createWorld>;
  /** Whether the other members play by themselves. Tests call `life.step()`. */
  lively?: boolean;
};

export async function startSandbox({
  port = 0,
  root = 'dist/web',
  world = createWorld(),
  lively = false,
}: Options = {}) {
  const mishaps = createMishaps();
  const life = createLife(world);
  const app = new Hono();
  app.onError(answerError);
  app.use('/api/*', cors({ origin: '*', exposeHeaders: ['Retry-After'] })); // the development server has another port
  app.use(compress());
  app.route('/', createApi(world, mishaps));
  app.route('/', createPages(world, mishaps, life));
  app.get('/:cloud/image/upload/*', cors(), async (c) => {
    const picture = await renderPicture(decodeURIComponent(c.req.path.split('/image/upload/')[1] ?? ''));
    if (!picture) return c.notFound();
    return c.body(new Uint8Array(picture.body), 200, { 'Content-Type': picture.type, 'Cache-Control': FOR_A_YEAR });
  });
  app.get('*', serveSite(root));

  const server = createAdaptorServer(app);
  const io = new Server(server, { transports: ['websocket'], serveClient: false });
  openSockets(io, world);
  await new Promise<void>((ready, fail) => {
    server.once('error', fail);
    server.listen(port, '127.0.0.1', ready);
  });
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  world.origin = url;
  const stopPushing = pushHappenings(world);
  if (lively) life.start();

  const stop = async () => {
    life.stop();
    stopPushing();
    const closed = io.close();
    if ('closeAllConnections' in server) server.closeAllConnections(); // some requests wait for ever on purpose
    await closed;
  };
  return { url, io, stop, world, life, mishaps, audit: world.market.audit };
}

export type Sandbox = Awaited<ReturnType<typeof startSandbox>>;
