import type { Browser, Page } from '@playwright/test';

/** A phone of the lower middle: the processor of this machine, slowed four times. */
const SLOWER = 4;

const PATIENCE_MS = 60_000;

/** Does `work` in a fresh browser profile. What is only counted needs no slow processor. */
export async function inPage<Result>(browser: Browser, speed: 'slow' | 'fast', work: (page: Page) => Promise<Result>) {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    isMobile: true,
    hasTouch: true,
    locale: 'fr-FR',
    timezoneId: 'Europe/Paris',
  });
  context.setDefaultTimeout(PATIENCE_MS);
  const page = await context.newPage();
  if (speed === 'slow') await slowDown(page);
  return work(page).finally(() => context.close());
}

export async function slowDown(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
}

/** Runs in the page. `shownAt` becomes the moment at which the first frame with `selector` has been drawn. */
export function watchFor(selector: string) {
  const shownAt = new Promise<number>((tell) => {
    const observer = new MutationObserver(() => {
      if (!document.querySelector(selector)) return;
      observer.disconnect();
      requestAnimationFrame(() => {
        const { port1, port2 } = new MessageChannel();
        port1.onmessage = () => tell(performance.now());
        port2.postMessage(null);
      });
    });
    observer.observe(document, { childList: true, subtree: true });
  });
  Object.assign(globalThis, { shownAt });
}

export const shownAt = (page: Page) =>
  page.evaluate(() => (globalThis as unknown as { shownAt: Promise<number> }).shownAt);

/** Milliseconds from the lift of a finger on `tap` to the first frame with `content`. */
export async function tapToContent(page: Page, tap: string, content: string) {
  await page.evaluate(watchFor, content);
  await page.evaluate(() => {
    addEventListener('touchend', ({ timeStamp }) => Object.assign(globalThis, { liftedAt: timeStamp }), {
      capture: true,
    });
  });
  await page.locator(tap).first().tap();
  await page.locator(content).first().waitFor({ state: 'attached' });
  return (await shownAt(page)) - (await page.evaluate(() => (globalThis as unknown as { liftedAt: number }).liftedAt));
}

const median = (values: readonly number[]) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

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

const TEN_SECONDS = 10_000;

/** Moments longer than 50 ms in which the page drew nothing, in ten seconds. `work` is repeated until they are over. */
export async function gapsDuring(page: Page, work: () => Promise<unknown>): Promise<number> {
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
  const start = performance.now();
  do await work();
  while (performance.now() - start < TEN_SECONDS);
  return page.evaluate(() => {
    const watch = globalThis as unknown as Watch;
    watch.watching = false;
    return (watch.late * 10_000) / (performance.now() - watch.since);
  });
}

type Point = readonly [x: number, y: number];

/** A finger that drags in small steps, as the browser's own scrolling needs it. */
export async function drag(page: Page, from: Point, to: Point, { steps = 12, flings = true } = {}) {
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
  if (!flings) await page.waitForTimeout(100);
  await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await session.detach();
}
