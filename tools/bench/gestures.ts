import type { Page } from '@playwright/test';
import { drag, gapsDuring } from './measure.ts';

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

/** A sheet comes up over the list of events, is pulled a little, and is thrown down. */
export const pullSheet = (page: Page) =>
  gapsDuring(page, async () => {
    await page.getByTestId('events-sort-button').tap();
    const { y } = await placeOf(page, 'feuille-contenu');
    await drag(page, [195, y + 20], [195, y + 60]);
    await drag(page, [195, y + 20], [195, y + 400]);
    await page.getByTestId('feuille-contenu').waitFor({ state: 'detached' });
  });

/** The amount of a bet is dragged up and down. */
export async function turnRuler(page: Page): Promise<number> {
  await page.getByTestId('events-list').getByTestId('camp-B').first().tap();
  const { y: top, height } = await placeOf(page, 'reglette-bande');
  const y = top + height / 2;
  const amounts = new Set();
  const gaps = await gapsDuring(page, async () => {
    for (const [from, to] of [
      [330, 60],
      [60, 250],
    ] as const) {
      await drag(page, [from, y], [to, y]);
      amounts.add(await page.getByTestId('pari-champ-mise').getAttribute('aria-valuenow'));
    }
  });
  if (amounts.size < 2) throw new Error('Nothing turned the ruler.');
  return gaps;
}
