import type { Page } from '@playwright/test';
import { shownAt, watchFor } from './measure.ts';

/** When the first screen has been drawn, and how many kilobytes of packed scripts were fetched until then. */
export async function startUp(page: Page, url: string, screen: string) {
  await page.addInitScript(watchFor, screen);
  await page.goto(url, { waitUntil: 'commit' });
  await page.locator(screen).first().waitFor();
  const shown = await shownAt(page);
  const bytes = await page.evaluate((until) => {
    const fetched = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    const scripts = fetched.filter(({ name, startTime }) => name.endsWith('.js') && startTime < until);
    return scripts.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0);
  }, shown);
  return { shown, kilobytes: bytes / 1024 };
}

/** Kilobytes of modules that run before the first screen stands. No moment of this machine changes this figure. */
export async function codeRun(page: Page, url: string, screen: string): Promise<number> {
  const session = await page.context().newCDPSession(page);
  await session.send('Profiler.enable');
  await session.send('Profiler.startPreciseCoverage', { callCount: true });
  await page.goto(url);
  await page.locator(screen).first().waitFor();
  const { result } = await session.send('Profiler.takePreciseCoverage');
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
