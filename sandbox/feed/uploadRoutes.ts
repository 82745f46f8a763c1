import { type Context, Hono } from 'hono';
import { keepMedium, mediumUrl } from '../base/media.ts';
import { Refusal } from '../base/refusal.ts';
import { signedIn } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { pictureUrl } from '../pictures/pictureUrl.ts';
import { keepUpload } from '../pictures/uploads.ts';

const LARGEST_FILE = 10_000_000;

export function uploadRoutes(world: World) {
  const routes = new Hono();

  async function sentFile(c: Context, types: RegExp) {
    signedIn(world, c);
    const { file } = await c.req.parseBody();
    if (!(file instanceof File) || !types.test(file.type)) throw new Refusal(415, 'Ce fichier ne convient pas.');
    if (file.size > LARGEST_FILE) throw new Refusal(413, 'Ce fichier est trop lourd.');
    return file;
  }

  routes.post('/media/upload/post-image', async (c) => {
    const file = await sentFile(c, /^image\/(jpeg|png|webp)$/);
    const name = world.random.id();
    keepUpload(name, file.type, await file.arrayBuffer());
    return c.json({ url: pictureUrl(world, `uploads/${name}`) });
  });

  routes.post('/media/upload/post-audio', async (c) => {
    const file = await sentFile(c, /^audio\/[\w-]+(;[\w=., "-]*)?$/);
    const name = `${world.random.id()}.m4a`;
    keepMedium(world, name, { type: file.type, body: await file.bytes() });
    return c.json({ url: mediumUrl(world, name) });
  });

  return routes;
}
