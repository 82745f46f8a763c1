import { existsSync } from 'node:fs';
import { mkdir, mkdtemp, readFile, rename, rm, writeFile } from 'node:fs/promises';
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

/** Unpacks the browser aside, then moves it: what an interrupted run left half done would be taken for a whole one. */
async function packagedBrowser(): Promise<string> {
  const folder = join(tmpdir(), 'zebrolan-browser');
  if (!existsSync(folder)) {
    const { TMPDIR } = process.env;
    const aside = await mkdtemp(`${folder}-`);
    process.env.TMPDIR = aside; // where the package unpacks
    await chromium.executablePath();
    if (TMPDIR) process.env.TMPDIR = TMPDIR;
    else delete process.env.TMPDIR;
    // Another process may have been faster.
    await rename(aside, folder).catch(() => rm(aside, { recursive: true }));
  }
  return join(folder, 'chromium');
}

/** A headless browser that comes with the packages; BROWSER_PATH names another one. */
export async function browserLaunch() {
  return {
    executablePath: process.env.BROWSER_PATH ?? (await packagedBrowser()),
    args: [
      '--use-fake-device-for-media-stream',
      '--use-fake-ui-for-media-stream',
      '--allow-loopback-in-peer-connection',
    ],
    env: { ...process.env, FONTCONFIG_FILE: await emojiFont() } as Record<string, string>,
  };
}
