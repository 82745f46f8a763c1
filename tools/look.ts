import { mkdirSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { browserLaunch } from '../e2e/browser.ts';
import { startSignedIn } from '../e2e/signedIn.ts';
import { refuse } from './refuse.mjs';

const USAGE = `npm run look -- /path name takes a picture of a page of the running app, as .cache/look/name.png.
The path is that of a link to the page, such as /missions. Settings, such as SIZE=360x640 npm run look -- /missions:
  PORT=4200         where npm start has the app
  APP_URL=…         where npm run dev has it, such as http://localhost:8090
  SIGNED_OUT=1      as a visitor sees it
  SIZE=360x640      the screen, in place of 390x844
  SCHEME=light      in place of dark
  APP_LOCALE=en-GB  in place of fr-FR
  FULL=1            all that the page holds below the screen, too
  WAIT=5000         milliseconds until the picture is taken, in place of 2500`;

const [path = '/', name = 'page'] = process.argv.slice(2);
if (path === '--help') {
  console.log(USAGE);
  process.exit();
}
if (!path.startsWith('/')) refuse(`A page's path begins with a slash, and "${path}" doesn't.\n\n${USAGE}`);
const [width, height] = (process.env.SIZE ?? '390x844').split('x').map(Number);
if (!width || !height) refuse(`SIZE is a width and a height, such as 360x640, not "${process.env.SIZE}".`);

const server = `http://127.0.0.1:${process.env.PORT ?? 4100}`;
const base = process.env.APP_URL ?? server;
const isVisitor = Boolean(process.env.SIGNED_OUT);
for (const address of isVisitor ? [base] : [`${server}/api/v1/health`, base]) {
  const answers = await fetch(address).then(
    ({ ok }) => ok,
    () => false,
  );
  if (!answers)
    refuse(`Nothing answers at ${address}. Start the app with npm start; PORT names another port than 4100.`);
}

const browser = await chromium.launch(await browserLaunch());
const context = await browser.newContext({
  viewport: { width, height },
  deviceScaleFactor: 2,
  isMobile: true,
  hasTouch: true,
  locale: process.env.APP_LOCALE ?? 'fr-FR',
  timezoneId: 'Europe/Paris',
  colorScheme: process.env.SCHEME === 'light' ? 'light' : 'dark',
});
const page = await context.newPage();
page.on('console', (message) => {
  if (message.type() === 'error' || message.type() === 'warning') console.log(`[${message.type()}]`, message.text());
});
page.on('pageerror', (error) => console.log('[page]', error.message));
if (!isVisitor) await startSignedIn(page, { server });
// The bundler of npm run dev builds the app when it is first asked for.
await page.goto(base + path, { timeout: 180_000 });
await page.waitForTimeout(Number(process.env.WAIT ?? 2500));
mkdirSync('.cache/look', { recursive: true });
await page.screenshot({ path: `.cache/look/${name}.png`, fullPage: process.env.FULL === '1' });
console.log(`.cache/look/${name}.png`);
await browser.close();
