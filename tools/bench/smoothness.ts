import type { Browser, Page } from '@playwright/test';
import { startSignedIn } from '../../e2e/signedIn.ts';
import type { Sandbox } from '../../sandbox/startSandbox.ts';
import { drag, gapsDuring, openSlowPage } from './measure.ts';

const FLICKS = 6;
const SHEETS = 2;
const TURNS = 2;

const scrolled = (page: Page, list: string) =>
  page.getByTestId(list).evaluate((box) => {
    const boxes = [box, ...box.querySelectorAll('*')];
    return Math.max(...boxes.map(({ scrollTop }) => scrollTop));
  });

/** A finger flicks through a list. */
async function scroll(page: Page, list: string): Promise<number> {
  await page.getByTestId(list).waitFor();
  await page.waitForTimeout(2000);
  const gaps = await gapsDuring(page, async () => {
    for (let flick = 0; flick < FLICKS; flick++) await drag(page, [200, 700], [200, 200]);
  });
  if ((await scrolled(page, list)) < 1000) throw new Error(`Nothing scrolled ${list}.`);
  return gaps;
}

/** Where something stands once it has stopped moving: a sheet can be seen long before it has come up. */
async function placeOf(page: Page, testId: string) {
  const read = async () => (await page.getByTestId(testId).boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  let [before, now] = [await read(), await read()];
  do {
    await page.waitForTimeout(100);
    [before, now] = [now, await read()];
  } while (before.y !== now.y || now.height === 0);
  return now;
}

/** A sheet comes up over the long list, is pulled a little, and is thrown down. */
async function pullSheet(page: Page): Promise<number> {
  return gapsDuring(page, async () => {
    for (let time = 0; time < SHEETS; time++) {
      await page.getByTestId('events-sort-button').tap();
      const { y } = await placeOf(page, 'feuille-contenu');
      await drag(page, [195, y + 20], [195, y + 60]);
      await drag(page, [195, y + 20], [195, y + 400]);
      await page.getByTestId('feuille-contenu').waitFor({ state: 'detached' });
    }
  });
}

/** The amount of a bet is dragged up and down. */
async function turnRuler(page: Page, { world, url }: Sandbox): Promise<number> {
  const event = world.events.find(({ title }) => title.startsWith('Plus de 2,5 buts'));
  await page.goto(`${url}/event/${event?.id}`);
  await page.getByTestId('bulle-grande-B').tap();
  const { y: top, height } = await placeOf(page, 'reglette-bande');
  const y = top + height / 2;
  const gaps = await gapsDuring(page, async () => {
    for (let turn = 0; turn < TURNS; turn++) {
      await drag(page, [330, y], [60, y]);
      await drag(page, [330, y], [60, y]);
      await drag(page, [60, y], [250, y]);
    }
  });
  const amount = await page.getByTestId('pari-champ-mise').getAttribute('aria-valuenow');
  if (amount === '1000') throw new Error('Nothing turned the ruler.');
  return gaps;
}

/** The plain list of the empty app: what this browser can do on this machine. */
export async function plainList(browser: Browser, { url }: Sandbox) {
  const { page, close } = await openSlowPage(browser);
  await page.goto(url);
  const list = await scroll(page, 'list');
  await close();
  return { list };
}

/** A member looks through the events, sorts them, and chooses a stake. */
export async function visit(browser: Browser, ours: Sandbox) {
  const { page, close } = await openSlowPage(browser);
  await startSignedIn(page, { server: ours.url });
  await page.goto(ours.url);
  await page.getByTestId('event-row').first().waitFor();
  const sheet = await pullSheet(page);
  const list = await scroll(page, 'events-list');
  const ruler = await turnRuler(page, ours);
  await close();
  return { list, sheet, ruler };
}
