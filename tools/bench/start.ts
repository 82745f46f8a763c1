import type { Browser } from '@playwright/test';
import { openSlowPage } from './measure.ts';

/** Opens the page and taps as soon as there is something to tap. */
export async function startUp(browser: Browser, url: string, tap: string, answer: string) {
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
  return { picture, answered, kilobytes: bytes() / 1024, megabytes: usedSize / 1024 / 1024 };
}
