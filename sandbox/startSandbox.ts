import type { AddressInfo } from 'node:net';
import { createAdaptorServer } from '@hono/node-server';
import { Hono } from 'hono';
import { compress } from 'hono/compress';
import { cors } from 'hono/cors';
import { Server } from 'socket.io';
import { answerError, createApi } from './api.ts';
import { createPages } from './base/controlPages.ts';
import { serveMedia } from './base/media.ts';
import { createMishaps } from './base/mishaps.ts';
import { FOR_A_YEAR, serveSite } from './base/site.ts';
import { openSockets } from './base/sockets.ts';
import { createWorld } from './base/world.ts';
import { FEATURES } from './features.ts';
import { createLife } from './life.ts';
import { renderPicture } from './pictures/renditions.ts';
import { serveVersion } from './release/release.ts';

type Options = {
  /** 0 takes any free port. */
  port?: number;
  /** The folder of the built web app; `APP_ROOT` names another than the usual one. */
  root?: string;
  /** A world to go on with, as after a restart; a new one when absent. */
  world?: ReturnType<typeof createWorld>;
  /** Whether the other members play by themselves. Tests call `life.step()`. */
  lively?: boolean;
};

export async function startSandbox({
  port = 0,
  root = process.env.APP_ROOT ?? 'dist/web',
  world = createWorld(),
  lively = false,
}: Options = {}) {
  const mishaps = createMishaps();
  const api = createApi(world, mishaps);
  const life = createLife(world);
  const app = new Hono();
  app.onError(answerError(world));
  app.use('/api/*', cors({ origin: '*', exposeHeaders: ['Retry-After'] })); // the development server has another port
  app.use(compress());
  app.route('/', api);
  app.get('/api/app/version', serveVersion(world));
  app.route('/', createPages(world, mishaps, life));
  app.get('/:cloud/image/upload/*', cors(), async (c) => {
    const picture = await renderPicture(decodeURIComponent(c.req.path.split('/image/upload/')[1] ?? ''));
    if (!picture) return c.notFound();
    return c.body(new Uint8Array(picture.body), 200, { 'Content-Type': picture.type, 'Cache-Control': FOR_A_YEAR });
  });
  app.get('/files/:name', cors(), serveMedia(world));
  app.get('*', serveSite(root));

  const server = createAdaptorServer(app);
  const io = new Server(server, { transports: ['websocket'], serveClient: false });
  openSockets(io, world, FEATURES);
  await new Promise<void>((ready, fail) => {
    server.once('error', fail);
    server.listen(port, '127.0.0.1', ready);
  });
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  world.origin = url;
  const pushing = FEATURES.map(({ pushes }) => pushes?.(world));
  if (lively) life.start();

  const stop = async () => {
    life.stop();
    for (const stopPushing of pushing) stopPushing?.();
    const closed = io.close();
    if ('closeAllConnections' in server) server.closeAllConnections(); // some requests wait for ever on purpose
    await closed;
  };
  return { url, io, stop, world, life, mishaps, audit: world.market.audit };
}

export type Sandbox = Awaited<ReturnType<typeof startSandbox>>;
