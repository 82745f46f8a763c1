import type { Browser, Page } from '@playwright/test';
import { startSignedIn } from '../../e2e/signedIn.ts';
import type { Sandbox } from '../../sandbox/startSandbox.ts';
import { openSlowPage } from './measure.ts';

/** What is read here of React's own record of a component. */
interface Fiber {
  tag: number;
  flags: number;
  child: Fiber | null;
  sibling: Fiber | null;
  alternate: Fiber | null;
}

interface Watch {
  redrawn: number;
}

/** Counts the components that React draws again, as its developer tools do. Call it before the page is opened. */
const watchRedraws = (page: Page) =>
  page.addInitScript(() => {
    const watch = globalThis as unknown as Watch & Record<string, unknown>;
    const components = [0, 1, 11, 14, 15]; // functions and classes, bare and wrapped
    const drawn = 1;
    const count = (now: Fiber, before: Fiber) => {
      if (components.includes(now.tag) && now.flags & drawn) watch.redrawn += 1;
      if (now.child === before.child) return; // nothing below was touched
      for (let { child } = now; child; child = child.sibling) if (child.alternate) count(child, child.alternate);
    };
    const ignore = () => {};
    watch.redrawn = 0;
    watch.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
      renderers: new Map(),
      supportsFiber: true,
      inject: () => 1,
      onScheduleFiberRoot: ignore,
      onCommitFiberUnmount: ignore,
      onPostCommitFiberRoot: ignore,
      onCommitFiberRoot: (_: number, { current }: { current: Fiber }) =>
        current.alternate && count(current, current.alternate),
    };
  });

/** How many components one more letter in a field draws again. */
async function aLetterIn(page: Page, field: string): Promise<number> {
  const read = () => page.evaluate(() => (globalThis as unknown as Watch).redrawn);
  await page.getByTestId(field).tap();
  await page.keyboard.type('f');
  await page.waitForTimeout(1500);
  const before = await read();
  await page.keyboard.type('i');
  await page.waitForTimeout(200);
  return (await read()) - before;
}

/** A letter typed into the search for events, and into the one field of the empty app. */
export async function typing(browser: Browser, ours: Sandbox, empty: Sandbox) {
  const searching = await openSlowPage(browser);
  await watchRedraws(searching.page);
  await startSignedIn(searching.page, { server: ours.url });
  await searching.page.goto(ours.url);
  await searching.page.getByTestId('events-search-button').tap();
  const own = await aLetterIn(searching.page, 'search-input');
  await searching.close();

  const plain = await openSlowPage(browser);
  await watchRedraws(plain.page);
  await plain.page.goto(empty.url);
  const other = await aLetterIn(plain.page, 'field');
  await plain.close();
  return { own, other };
}
