import type { Page } from '@playwright/test';

type Navigation = { isReady: () => boolean; navigate: (route: string, params?: object) => void };
type Handle = { zebrolanNavigation?: Navigation };

/** Opens a screen of the running app by its route, without walking to its door. */
export async function openRoute(page: Page, route: string, params?: object) {
  await page.waitForFunction(() => (globalThis as Handle).zebrolanNavigation?.isReady());
  await page.evaluate(({ route, params }) => (globalThis as Handle).zebrolanNavigation?.navigate(route, params), {
    route,
    params,
  });
}
