import { existsSync } from 'node:fs';
import { mkdtemp, readFile, rename, rm, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import chromium from '@sparticuz/chromium';
import decompress from 'woff2-encoder/decompress';

/**
 * The folder of what a package brings packed: one for each user and version. It is unpacked aside, then moved: what an
 * interrupted run left half done would be taken for a whole one.
 */
async function unpacked(name: string, packageName: string, unpack: (folder: string) => Promise<unknown>) {
  const about = new URL(`../node_modules/${packageName}/package.json`, import.meta.url);
  const { version } = JSON.parse(await readFile(about, 'utf8'));
  const folder = join(tmpdir(), `zebrolan-${name}-${version}-${process.getuid?.() ?? 'user'}`);
  if (!existsSync(folder)) {
    const aside = await mkdtemp(`${folder}-`);
    await unpack(aside);
    // Another process may have been faster.
    await rename(aside, folder).catch(() => rm(aside, { recursive: true }));
  }
  return folder;
}

/** Machines without an emoji font draw empty boxes: the browser gets one of its own. */
async function emojiFont(): Promise<string> {
  const folder = await unpacked('fonts', '@fontsource/noto-color-emoji', async (aside) => {
    const require = createRequire(import.meta.url);
    const packaged = require.resolve('@fontsource/noto-color-emoji/files/noto-color-emoji-emoji-400-normal.woff2');
    await writeFile(join(aside, 'emoji.ttf'), await decompress(await readFile(packaged)));
    await writeFile(
      join(aside, 'fonts.conf'),
      '<fontconfig><include>/etc/fonts/fonts.conf</include><dir prefix="relative">.</dir></fontconfig>',
    );
  });
  return join(folder, 'fonts.conf');
}

async function packagedBrowser(): Promise<string> {
  const folder = await unpacked('browser', '@sparticuz/chromium', async (aside) => {
    const { TMPDIR } = process.env;
    process.env.TMPDIR = aside; // where the package unpacks
    await chromium.executablePath();
    if (TMPDIR) process.env.TMPDIR = TMPDIR;
    else delete process.env.TMPDIR;
  });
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
