import { expect, test } from './sandbox.ts';
import { chooseEnglishAndLight, openSettings } from './settings.ts';
import { startSignedIn } from './signedIn.ts';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

test('a restart without the server shows what was there, in the language and theme chosen', async ({
  page,
  sandbox,
}) => {
  test.slow();
  await startSignedIn(page, { server: sandbox.url });
  await page.goto('/');
  await expect(page.getByTestId('une-page').first()).toBeVisible();
  await openSettings(page);
  await chooseEnglishAndLight(page);
  await page.getByTestId('parametres-retour').tap();
  await page.getByTestId('nav-tab-home').tap();
  await expect(page.getByText(/^See all \d+ events$/)).toBeVisible();
  // The state is saved now and then, once nothing moves.
  const isSaved = (since = 0) =>
    page.evaluate((since) => {
      const saved = localStorage.getItem('zebrolan-query-cache-v3') ?? '{}';
      return JSON.parse(saved).timestamp > since && saved.includes('"accueil","liste"');
    }, since);
  await expect.poll(isSaved, { timeout: 25_000 }).toBe(true);

  await page.route('**/api/v1/**', (route) => route.abort());
  await page.reload();
  await expect(page.getByTestId('une-page').first()).toBeVisible();
  // Once more, from what was saved after each page had asked in vain. A visit to another tab has it saved anew.
  const now = () => page.evaluate(() => Date.now());
  const askedInVain = (await now()) + 5000;
  await expect.poll(now).toBeGreaterThan(askedInVain);
  await page.getByTestId('nav-tab-profile').tap();
  await page.getByTestId('nav-tab-home').tap();
  await expect.poll(() => isSaved(askedInVain), { timeout: 40_000 }).toBe(true);
  await page.reload();
  await expect(page.getByTestId('une-page').first()).toBeVisible();
  await expect(page.getByTestId('nav-tab-home')).toHaveText(/Home/);
  await page.getByTestId('nav-tab-profile').tap();
  await expect(page.getByText('noor', { exact: true })).toBeVisible();
});

test('a session that ended while the app was closed is told at the next start', async ({ page, sandbox }) => {
  await startSignedIn(page, { server: sandbox.url });
  sandbox.mishaps.next('expired', { times: 100 });
  await page.goto('/');
  await expect(page.getByTestId('etat-session-expiree')).toBeVisible();
});
