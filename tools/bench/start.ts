import type { Browser } from '@playwright/test';
import { median, openSlowPage } from './measure.ts';

interface StartUp {
  /** Milliseconds until the first picture. */
  picture: number;
  /** Milliseconds until the first tap was answered. */
  answer: number;
  /** What came over the network. */
  kilobytes: number;
  megabytesOfMemory: number;
}

/** Opens the page and taps as soon as there is something to tap. */
async function startOnce(browser: Browser, url: string, tap: string, answer: string): Promise<StartUp> {
  const { page, bytes, close } = await openSlowPage(browser);
  await page.goto(url, { waitUntil: 'commit' });
  await page.getByTestId(tap).tap();
  await page.locator(answer).first().waitFor();
  const answered = await page.evaluate(() => performance.now());
  const picture = await page.evaluate(() => performance.getEntriesByName('first-contentful-paint')[0]?.startTime ?? 0);
  const session = await page.context().newCDPSession(page);
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  await close();
  return { picture, answer: answered, kilobytes: bytes() / 1024, megabytesOfMemory: usedSize / 1024 / 1024 };
}

export async function startUp(browser: Browser, url: string, tap: string, answer: string, runs = 3): Promise<StartUp> {
  const all: StartUp[] = [];
  for (let run = 0; run < runs; run++) all.push(await startOnce(browser, url, tap, answer));
  const middle = (key: keyof StartUp) => median(all.map((one) => one[key]));
  return {
    picture: middle('picture'),
    answer: middle('answer'),
    kilobytes: middle('kilobytes'),
    megabytesOfMemory: middle('megabytesOfMemory'),
  };
}
