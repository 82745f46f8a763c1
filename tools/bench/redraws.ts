import type { Page } from '@playwright/test';

/** What is read here of React's own record of a component. */
interface Fiber {
  tag: number;
  flags: number;
  stateNode: unknown;
  child: Fiber | null;
  sibling: Fiber | null;
  alternate: Fiber | null;
}

interface Watch {
  /** The first element of each component that was drawn again. */
  redrawn?: Set<Element>;
}

/** Notes the components that React draws again, as its developer tools do. Call it before the page is opened. */
export const watchRedraws = (page: Page) =>
  page.addInitScript(() => {
    const watch = globalThis as unknown as Watch & Record<string, unknown>;
    const components = [0, 1, 11, 14, 15]; // functions and classes, bare and wrapped
    const drawn = 1;
    const elementOf = (fiber: Fiber | null): Element | null =>
      fiber && (fiber.stateNode instanceof Element ? fiber.stateNode : elementOf(fiber.child));
    const note = (now: Fiber, before: Fiber) => {
      const element = components.includes(now.tag) && now.flags & drawn && elementOf(now);
      if (element) watch.redrawn?.add(element);
      if (now.child === before.child) return; // nothing below was touched
      for (let { child } = now; child; child = child.sibling) if (child.alternate) note(child, child.alternate);
    };
    const ignore = () => {};
    watch.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
      renderers: new Map(),
      supportsFiber: true,
      inject: () => 1,
      onScheduleFiberRoot: ignore,
      onCommitFiberUnmount: ignore,
      onPostCommitFiberRoot: ignore,
      onCommitFiberRoot: (_: number, { current }: { current: Fiber }) =>
        watch.redrawn && current.alternate && note(current, current.alternate),
    };
  });

/** In how many rows something is drawn again by `work`. */
export async function rowsRedrawnBy(page: Page, row: string, work: () => Promise<unknown>) {
  await page.evaluate(() => Object.assign(globalThis, { redrawn: new Set() }) && null);
  await work();
  return page.evaluate((row) => {
    const { redrawn = [] } = globalThis as Watch;
    return new Set([...redrawn].flatMap((element) => element.closest(row) ?? [])).size;
  }, row);
}
