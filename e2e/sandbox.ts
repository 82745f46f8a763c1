import { test as base } from '@playwright/test';
import { startSandbox } from '../sandbox/server.ts';
import { tapPatiently } from './patientTap.ts';

type Sandbox = Awaited<ReturnType<typeof startSandbox>>;

/** Every test has a server of its own: that is its fresh state. */
export const test = base.extend<{ sandbox: Sandbox }, { finger: undefined }>({
  finger: [
    async ({ browser }, use) => {
      const page = await browser.newPage();
      tapPatiently(Object.getPrototypeOf(page.locator('html')));
      await page.close();
      await use(undefined);
    },
    { scope: 'worker', auto: true },
  ],
  sandbox: async ({}, use) => {
    const sandbox = await startSandbox();
    await use(sandbox);
    await sandbox.stop();
  },
  baseURL: ({ sandbox }, use) => use(sandbox.url),
});

export { expect } from '@playwright/test';
