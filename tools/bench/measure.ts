import type { Browser, Page } from '@playwright/test';

/** A phone of the lower middle: the processor of this machine, slowed four times. */
const SLOWER = 4;

export interface Seen {
  page: Page;
  /** Bytes that came over the network since the page was opened. */
  bytes: () => number;
  close: () => Promise<void>;
}

/** A fresh browser profile with a slow processor. */
export async function openSlowPage(browser: Browser): Promise<Seen> {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    isMobile: true,
    hasTouch: true,
    locale: 'fr-FR',
    timezoneId: 'Europe/Paris',
  });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Network.enable');
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  let received = 0;
  session.on('Network.loadingFinished', ({ encodedDataLength }) => {
    received += encodedDataLength;
  });
  return { page, bytes: () => received, close: () => context.close() };
}

export const median = (values: readonly number[]) =>
  [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

/** The middle of each figure, over several runs. */
export function middleOf<Figures extends object>(runs: readonly Figures[]): Figures {
  const [first] = runs;
  if (!first) throw new Error('There is nothing to take the middle of.');
  const keys = Object.keys(first) as (keyof Figures)[];
  return Object.fromEntries(keys.map((key) => [key, median(runs.map((run) => Number(run[key])))])) as Figures;
}

interface Watch {
  late: number;
  since: number;
  watching: boolean;
}

/** Moments longer than 50 ms in which the page drew nothing while `work` went on, in ten seconds of it. */
export async function gapsDuring(page: Page, work: () => Promise<void>): Promise<number> {
  await page.evaluate(() => {
    const watch = globalThis as unknown as Watch;
    let last = performance.now();
    Object.assign(watch, { late: 0, since: last, watching: true });
    const frame = (now: number) => {
      if (now - last > 50) watch.late += 1;
      last = now;
      if (watch.watching) requestAnimationFrame(frame);
    };
    requestAnimationFrame(frame);
  });
  await work();
  return page.evaluate(() => {
    const watch = globalThis as unknown as Watch;
    watch.watching = false;
    return (watch.late * 10_000) / (performance.now() - watch.since);
  });
}

type Point = readonly [x: number, y: number];

/** A finger that drags in small steps, as the browser's own scrolling needs it. */
export async function drag(page: Page, from: Point, to: Point, steps = 12) {
  const session = await page.context().newCDPSession(page);
  const point = (part: number) => ({
    x: from[0] + (to[0] - from[0]) * part,
    y: from[1] + (to[1] - from[1]) * part,
  });
  await session.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [point(0)] });
  for (let step = 1; step <= steps; step++) {
    await session.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [point(step / steps)] });
    await page.waitForTimeout(16);
  }
  await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await session.detach();
}
