import { test as base } from '@playwright/test';
import { startSandbox } from '../sandbox/server.ts';

type Sandbox = Awaited<ReturnType<typeof startSandbox>>;

/** Every test has a server of its own: that is its fresh state. */
export const test = base.extend<{ sandbox: Sandbox }>({
  sandbox: async ({}, use) => {
    const sandbox = await startSandbox();
    await use(sandbox);
    await sandbox.stop();
  },
  baseURL: ({ sandbox }, use) => use(sandbox.url),
});

export { expect } from '@playwright/test';
