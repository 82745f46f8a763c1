// npm run look -- /path [name]: pictures of a page of the running app, for whoever works on it.
import { mkdirSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { browserLaunch } from '../e2e/browser.ts';

const [path = '/', name = 'page'] = process.argv.slice(2);
const base = process.env.APP_URL ?? 'http://127.0.0.1:4100';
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
await page.goto(base + path);
await page.waitForTimeout(Number(process.env.WAIT ?? 2500));
mkdirSync('.cache/look', { recursive: true });
await page.screenshot({ path: `.cache/look/${name}.png`, fullPage: process.env.FULL === '1' });
console.log(`.cache/look/${name}.png`);
await browser.close();
