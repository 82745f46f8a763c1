import { readFile, stat } from 'node:fs/promises';
import { join, normalize } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import type { Context } from 'hono';
import { getMimeType } from 'hono/utils/mime';

export const FOR_A_YEAR = 'public, max-age=31536000, immutable';

type File = { body: Buffer; gzipped?: Buffer; type: string };

/** Packed once for the whole process: a browser test a second would otherwise pack megabytes each time. */
const packed = new Map<string, Promise<File>>();

async function pack(path: string): Promise<File> {
  const type = getMimeType(path) ?? 'application/octet-stream';
  const body = await readFile(path);
  const gzipped = /text|javascript|json|svg|wasm|ttf/.test(type) ? await promisify(gzip)(body) : undefined;
  return { body, gzipped, type };
}

async function find(path: string): Promise<File | undefined> {
  const facts = await stat(path).catch(() => undefined);
  if (!facts?.isFile()) return;
  const version = `${path} ${facts.mtimeMs} ${facts.size}`;
  const file = packed.get(version) ?? pack(path);
  packed.set(version, file);
  return file;
}

/** The built web app. An address without a file behind it is a screen of the app, unless it asks for a file. */
export const serveSite = (root: string) => async (c: Context) => {
  const path = normalize(decodeURI(c.req.path)); // starts with a slash, so no « .. » is left to climb with
  const screen = path.includes('.') ? undefined : join(root, 'index.html');
  const file = (await find(join(root, path))) ?? (screen && (await find(screen)));
  if (!file) return c.notFound();
  const packs = file.gzipped && c.req.header('accept-encoding')?.includes('gzip');
  return c.body(new Uint8Array((packs && file.gzipped) || file.body), 200, {
    'Content-Type': file.type,
    Vary: 'Accept-Encoding',
    'Cache-Control': /^\/(_expo|assets)\//.test(path) ? FOR_A_YEAR : 'no-cache',
    ...(packs && { 'Content-Encoding': 'gzip' }),
  });
};
