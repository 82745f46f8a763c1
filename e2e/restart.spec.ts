import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

test('a restart without the server shows what was there, in the language and theme chosen', async ({
  page,
  sandbox,
}) => {
  test.slow();
  await startSignedIn(page, { server: sandbox.url });
  await page.goto('/');
  await expect(page.getByTestId('event-row').first()).toBeVisible();
  await page.getByTestId('nav-tab-profile').tap();
  await page.getByText('English', { exact: true }).tap();
  await page.getByText('Light', { exact: true }).tap();
  await page.getByTestId('nav-tab-home').tap();
  await expect(page.getByText(/^\d+ events$/)).toBeVisible();
  // The state is saved now and then, once nothing moves.
  const saved = () =>
    page.evaluate(() => localStorage.getItem('zebrolan-query-cache-v3')?.includes('"evenements","liste"'));
  await expect.poll(saved, { timeout: 25_000 }).toBe(true);

  await page.route('**/api/v1/**', (route) => route.abort());
  await page.reload();
  await expect(page.getByTestId('event-row').first()).toBeVisible();
  await expect(page.getByTestId('nav-tab-home')).toHaveText(/Home/);
  await page.getByTestId('nav-tab-profile').tap();
  await expect(page.getByText('noor', { exact: true })).toBeVisible();
});
