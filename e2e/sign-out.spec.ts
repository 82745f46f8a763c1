import type { Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/startSandbox.ts';
import { leftOver } from './leftOver.ts';
import { openRoute } from './openRoute.ts';
import { expect, test } from './sandbox.ts';
import { openSettings, signOut } from './settings.ts';
import { startSignedIn } from './signedIn.ts';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

const storedKeys = (page: Page) => page.evaluate(() => Object.keys(localStorage));
const isStored = (page: Page, key: string) =>
  expect.poll(async () => (await storedKeys(page)).some((stored) => stored.startsWith(key))).toBe(true);

/** One step a feature: it does what leaves something on the device, and waits until that is there. */
const USES: ((page: Page, sandbox: Sandbox) => Promise<void>)[] = [
  async (page) => {
    await openRoute(page, 'SearchScreen');
    await page.getByTestId('search-input').fill('equipe');
    await page
      .getByTestId('search-results')
      .getByRole('button', { name: /^Quelle équipe gagne/ })
      .tap();
    await isStored(page, 'zuv_recent_searches');
  },
  async (page) => {
    await openRoute(page, 'WallSearchScreen');
    await page.getByTestId('wall-search-champ').fill('finale');
    await page.getByTestId('wall-search-valider').tap();
    await isStored(page, 'zuv_recent_wall_searches');
  },
  async (page, { world }) => {
    await openRoute(page, 'DirectChat', { friendId: world.findMember('malo')?.id, friendUsername: 'malo' });
    await page.getByTestId('chat-saisie-champ').fill('Pas encore parti');
    await isStored(page, 'brouillon-conversation:dm');
    await isStored(page, 'brouillon-conversation:unsent');
  },
  async (page) => {
    await openRoute(page, 'CreateStatus');
    await page.getByTestId('statut-texte').fill('Pas encore publié');
    await page.getByTestId('statut-quitter').tap();
    await page.getByTestId('statut-garder').tap();
    await isStored(page, '@zuv/statut/brouillon');
  },
];

async function useThenRestart(page: Page, sandbox: Sandbox) {
  test.slow();
  await startSignedIn(page, { server: sandbox.url });
  await page.goto('/');
  for (const use of USES) await use(page, sandbox);
  await isStored(page, 'zebrolan-query-cache');
  // After a restart none of those features' code is loaded: the sign-out has to know without them.
  await page.goto('/profile');
  await openSettings(page);
}

test('a sign-out leaves nothing of the member', async ({ page, sandbox }) => {
  await useThenRestart(page, sandbox);
  await signOut(page);
  await expect(page.getByTestId('login-screen')).toBeVisible();
  expect(await leftOver(page)).toEqual([]);
});

test('nor does a session that the server ends', async ({ page, sandbox }) => {
  await useThenRestart(page, sandbox);
  sandbox.mishaps.next('expired', { times: 100 });
  await page.reload();
  await expect(page.getByTestId('login-screen')).toBeAttached();
  expect(await leftOver(page)).toEqual([]);
});

test('a sign-out that a silent server holds up is finished at the next start', async ({ page, sandbox }) => {
  const { id } = await startSignedIn(page, { server: sandbox.url });
  await page.goto('/profile');
  await openSettings(page);
  const openSessions = () => sandbox.world.sessions.of(id).length;
  const before = openSessions();
  sandbox.mishaps.next('silence', { times: 100 });
  await signOut(page);
  await expect.poll(() => sandbox.mishaps.planned()[0]?.times).toBeLessThan(100);
  expect(await storedKeys(page)).toContain('zebrolan_auth_token');
  await page.reload();
  await expect(page.getByTestId('login-screen')).toBeVisible();
  // All that stays is what ends the session on the server, once that answers.
  expect((await leftOver(page)).map(([key]) => key)).toEqual(['zebrolan_farewell']);
  sandbox.mishaps.clear();
  await page.reload();
  await expect.poll(() => leftOver(page)).toEqual([]);
  expect(openSessions()).toBe(before - 1);
});
