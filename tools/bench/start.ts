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

/** Kilobytes of modules that run before the first screen stands. No moment of this machine changes this figure. */
export async function codeRun(browser: Browser, url: string, screen: string): Promise<number> {
  const { page, close } = await openSlowPage(browser);
  const session = await page.context().newCDPSession(page);
  await session.send('Profiler.enable');
  await session.send('Profiler.startPreciseCoverage', { callCount: true });
  await page.goto(url);
  await page.getByTestId(screen).waitFor();
  const { result } = await session.send('Profiler.takePreciseCoverage');
  await close();
  let bytes = 0;
  for (const script of result.filter((one) => one.url.startsWith(url))) {
    const text = await fetch(script.url).then((answer) => answer.text());
    for (const { ranges } of script.functions) {
      const [whole] = ranges;
      if (!whole?.count || !whole.startOffset) continue;
      if (text.startsWith('__d(', whole.startOffset - 4)) bytes += whole.endOffset - whole.startOffset;
    }
  }
  return bytes / 1024;
}
