// npm run look -- /path [name]: a picture of a page of the running app, as a member sees it; SIGNED_OUT=1 as a visitor.
import { mkdirSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { browserLaunch } from '../e2e/browser.ts';
import { startSignedIn } from '../e2e/signedIn.ts';

const [path = '/', name = 'page'] = process.argv.slice(2);
const server = `http://127.0.0.1:${process.env.PORT ?? 4100}`;
const base = process.env.APP_URL ?? server;
const [width = 390, height = 844] = (process.env.SIZE ?? '390x844').split('x').map(Number);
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
if (!process.env.SIGNED_OUT) await startSignedIn(page, { server });
await page.goto(base + path);
await page.waitForTimeout(Number(process.env.WAIT ?? 2500));
mkdirSync('.cache/look', { recursive: true });
await page.screenshot({ path: `.cache/look/${name}.png`, fullPage: process.env.FULL === '1' });
console.log(`.cache/look/${name}.png`);
await browser.close();
