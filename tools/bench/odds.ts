import type { Browser, Page } from '@playwright/test';
import { startSignedIn } from '../../e2e/signedIn.ts';
import { rooms } from '../../sandbox/base/channel.ts';
import type { Sandbox } from '../../sandbox/startSandbox.ts';
import { gapsDuring, openSlowPage } from './measure.ts';

const SECONDS = 3;
const MESSAGES_A_SECOND = 200;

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

/** The list of events under 200 odds a second: of one event, then of all. */
export async function odds(browser: Browser, ours: Sandbox) {
  const { page, close } = await openSlowPage(browser);
  await startSignedIn(page, { server: ours.url });
  await page.goto(ours.url);
  await page.getByTestId('event-row').first().waitFor();
  await page.waitForTimeout(2000);
  const [moving] = ours.world.events.filter(({ title }) => title.startsWith('La loi logement'));
  const everything = ours.world.events.map(({ id }) => id);
  const rows = await rowsChangedDuring(page, () => burst(ours, [moving?.id ?? '']));
  const busy = await gapsDuring(page, () => burst(ours, everything));
  const calm = await gapsDuring(page, () => page.waitForTimeout(SECONDS * 1000));
  await close();
  return { rows, busy, calm };
}
