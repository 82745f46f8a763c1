import type { Browser, Page } from '@playwright/test';
import { startSignedIn } from '../../e2e/signedIn.ts';
import { rooms } from '../../sandbox/channel.ts';
import type { Sandbox } from '../../sandbox/startSandbox.ts';
import { drag, gapsDuring, median, openSlowPage } from './measure.ts';

const FLICKS = 12;
const SECONDS = 3;
const MESSAGES_A_SECOND = 200;

const scrolled = (page: Page, list: string) =>
  page.getByTestId(list).evaluate((box) => {
    const boxes = [box, ...box.querySelectorAll('*')];
    return Math.max(...boxes.map(({ scrollTop }) => scrollTop));
  });

/** Moments longer than 50 ms without a picture while a finger flicks through a list. */
async function scroll(page: Page, list: string): Promise<number> {
  await page.getByTestId(list).waitFor();
  await page.waitForTimeout(2000);
  const gaps = await gapsDuring(page, async () => {
    for (let flick = 0; flick < FLICKS; flick++) await drag(page, [200, 700], [200, 200], 12);
  });
  if ((await scrolled(page, list)) < 1000) throw new Error(`Nothing scrolled ${list}.`);
  return gaps;
}

/** Odds of one event after the other, as many as on the evening of a final. */
async function burst({ world }: Sandbox, eventIds: readonly string[]) {
  for (let sent = 0; sent < SECONDS * MESSAGES_A_SECOND; sent++) {
    const byOutcome = ['A', 'B'].map((code) => ({
      code,
      totalAmount: 100_000 + ((sent * 37) % 97) * 1000,
      betCount: 9,
    }));
    world.channel.push(rooms.lobby, 'event:odds_update', { eventId: eventIds[sent % eventIds.length], byOutcome });
    if (sent % 10 === 9) await new Promise((next) => setTimeout(next, 10_000 / MESSAGES_A_SECOND));
  }
}

/** How many rows of the list change in the page while `work` goes on. */
async function rowsChangedDuring(page: Page, work: () => Promise<void>) {
  await page.getByTestId('events-list').evaluate((list) => {
    const changed = new Set<Element>();
    const observer = new MutationObserver((records) => {
      for (const { target } of records) {
        const row = (target instanceof Element ? target : target.parentElement)?.closest('[data-testid=event-row]');
        if (row) changed.add(row);
      }
    });
    observer.observe(list, { subtree: true, childList: true, characterData: true, attributes: true });
    Object.assign(globalThis, { countRows: () => [observer.disconnect(), changed.size][1] });
  });
  await work();
  return page.evaluate(() => (globalThis as unknown as { countRows: () => number }).countRows());
}

const repeat = async (measure: () => Promise<number>, runs = 3) => {
  const all: number[] = [];
  for (let run = 0; run < runs; run++) all.push(await measure());
  return median(all);
};

/** The events list of this app against the plain list of the empty one, and under a burst of odds. */
export async function lists(browser: Browser, ours: Sandbox, empty: Sandbox) {
  const openEvents = async () => {
    const seen = await openSlowPage(browser);
    await startSignedIn(seen.page, { server: ours.url });
    await seen.page.goto(ours.url);
    await seen.page.getByTestId('event-row').first().waitFor();
    await seen.page.waitForTimeout(2000);
    return seen;
  };
  const own = await repeat(async () => {
    const { page, close } = await openEvents();
    const gaps = await scroll(page, 'events-list');
    await close();
    return gaps;
  });
  const other = await repeat(async () => {
    const { page, close } = await openSlowPage(browser);
    await page.goto(empty.url);
    const gaps = await scroll(page, 'list');
    await close();
    return gaps;
  });

  const { page, close } = await openEvents();
  const [moving] = ours.world.events.filter(({ title }) => title.startsWith('La loi logement'));
  const everything = ours.world.events.map(({ id }) => id);
  const rows = await rowsChangedDuring(page, () => burst(ours, [moving?.id ?? '']));
  const busy = await gapsDuring(page, () => burst(ours, everything));
  const calm = await gapsDuring(page, () => page.waitForTimeout(SECONDS * 1000));
  await close();
  return { scrolling: { own, other }, odds: { rows, busy, calm } };
}
