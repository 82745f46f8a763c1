import type { Page } from '@playwright/test';
import { drag, gapsDuring } from './measure.ts';
import type { List } from './tables.ts';

export const DISTANCE = 7200;
const STEP = 120;

/** The element of a list that scrolls. */
const scrollerOf = (page: Page, list: string) =>
  page.locator(list).evaluateHandle((box) => {
    const scrolls = (one: Element) =>
      one.scrollHeight > one.clientHeight && /auto|scroll/.test(getComputedStyle(one).overflowY);
    const scroller = [box, ...box.querySelectorAll('*')].find(scrolls);
    if (!scroller) throw new Error('Nothing scrolls here.');
    return scroller;
  });

export async function scrollBy(page: Page, list: string, distance: number) {
  await (await scrollerOf(page, list)).evaluate((box, by) => {
    box.scrollTop += by;
    return new Promise((drawn) => setTimeout(() => requestAnimationFrame(drawn), 40));
  }, distance);
}

/** How far a list stands from its end. */
export const fromTheEnd = async (page: Page, { list }: List) =>
  (await scrollerOf(page, list)).evaluate((box) => box.scrollHeight - box.clientHeight - box.scrollTop);

/** How many elements a row has on average, and how many are made on the way through the list. */
export async function rowCounts(page: Page, { list, row, upwards, distance = DISTANCE }: List) {
  const scroller = await scrollerOf(page, list);
  return scroller.evaluate(
    async (box, { row, step, steps }) => {
      const elementsOf = (node: Node) => (node instanceof Element ? node.querySelectorAll('*').length + 1 : 0);
      const known = new WeakSet([...box.querySelectorAll('*')]);
      let mounted = 0;
      // A row that only changes its place is taken out and put back.
      new MutationObserver(() => {
        for (const element of box.querySelectorAll('*')) if (!known.has(element) && known.add(element)) mounted += 1;
      }).observe(box, { childList: true, subtree: true });

      const rows = new Map<string | null, number>();
      for (let done = 0, stuck = 0; done < steps; ) {
        const before = box.scrollTop;
        box.scrollTop += step;
        const moved = Math.abs(box.scrollTop - before) >= Math.abs(step) - 1;
        [done, stuck] = moved ? [done + 1, 0] : [done, stuck + 1];
        if (stuck > 100) throw new Error(`The list ends after ${Math.abs(done * step)} px.`);
        await new Promise((drawn) => setTimeout(() => requestAnimationFrame(drawn), 40));
        for (const one of document.querySelectorAll(row))
          if (box.contains(one)) rows.set(one.textContent, elementsOf(one));
      }
      return { nodes: [...rows.values()].reduce((sum, one) => sum + one) / rows.size, mounted };
    },
    { row, step: upwards ? -STEP : STEP, steps: distance / STEP },
  );
}

const STROKE = 500;

/** Late frames in ten seconds while a finger moves through the list. */
export async function scrollGaps(page: Page, { list, upwards }: Pick<List, 'list' | 'upwards'>) {
  const scroller = await scrollerOf(page, list);
  // From the end, where the list grows at its start.
  const position = () =>
    scroller.evaluate((box, up) => (up ? box.scrollHeight - box.scrollTop : box.scrollTop), upwards);
  const [from, to] = upwards ? [180, 180 + STROKE] : [180 + STROKE, 180];
  const start = await position();
  let strokes = 0;
  return gapsDuring(page, async () => {
    do {
      if (++strokes > (4 * DISTANCE) / STROKE) throw new Error(`A finger doesn't scroll ${list}.`);
      await drag(page, [200, from], [200, to], { flings: false });
    } while ((await position()) - start < DISTANCE);
  });
}
