import type { Page } from '@playwright/test';
import { openRoute } from '../../e2e/openRoute.ts';
import { startSignedIn } from '../../e2e/signedIn.ts';
import type { World } from '../../sandbox/base/world.ts';
import type { Sandbox } from '../../sandbox/startSandbox.ts';

/** Where something is: the home tab, unless an address or a route says otherwise. */
export interface Place {
  path?: string;
  route?: string;
  params?: (world: World) => object;
  /** What is done there first. */
  arrive?: (page: Page) => Promise<unknown>;
}

/** Takes a member there, and waits until `shown` is and the app has come to rest. */
export async function visit(
  page: Page,
  { url, world }: Sandbox,
  { path = '/', route, params, arrive }: Place,
  shown: string,
) {
  await startSignedIn(page, { server: url });
  await page.goto(url + path);
  if (route) await openRoute(page, route, params?.(world));
  await arrive?.(page);
  await page.locator(shown).first().waitFor();
  await page.getByTestId('splash-ouverture').waitFor({ state: 'detached' });
  await atRest(page);
}

/** Nothing has come over the network for a second, and the page has time to spare. */
export async function atRest(page: Page) {
  const requests = () =>
    page.evaluate(async () => {
      performance.setResourceTimingBufferSize(10_000);
      await new Promise((idle) => setTimeout(() => requestIdleCallback(idle), 1000));
      return performance.getEntriesByType('resource').length;
    });
  for (let before = -1, now = await requests(); before !== now; ) [before, now] = [now, await requests()];
}
