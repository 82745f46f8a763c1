import { existsSync } from 'node:fs';
import { mkdir, readFile, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import chromium from '@sparticuz/chromium';
import decompress from 'woff2-encoder/decompress';

/** Machines without an emoji font draw empty boxes: the browser gets one of its own. */
async function emojiFont(): Promise<string> {
  const folder = join(tmpdir(), 'zebrolan-fonts');
  const config = join(folder, 'fonts.conf');
  if (existsSync(config)) return config;
  const require = createRequire(import.meta.url);
  const packaged = require.resolve('@fontsource/noto-color-emoji/files/noto-color-emoji-emoji-400-normal.woff2');
  await mkdir(folder, { recursive: true });
  await writeFile(join(folder, 'emoji.ttf'), await decompress(await readFile(packaged)));
  await writeFile(
    config,
    '<fontconfig><include>/etc/fonts/fonts.conf</include><dir prefix="relative">.</dir></fontconfig>',
  );
  return config;
}

/** A headless browser that comes with the packages; BROWSER_PATH names another one. */
export async function browserLaunch() {
  return {
    executablePath: process.env.BROWSER_PATH ?? (await chromium.executablePath()),
    args: [
      '--use-fake-device-for-media-stream',
      '--use-fake-ui-for-media-stream',
      '--allow-loopback-in-peer-connection',
    ],
    env: { ...process.env, FONTCONFIG_FILE: await emojiFont() } as Record<string, string>,
  };
}
