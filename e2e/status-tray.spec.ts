import type { Page } from '@playwright/test';
import { statusesIn } from '../sandbox/status/seedStatuses.ts';
import { fingerOn, longPress } from './finger.ts';
import { openRoute } from './openRoute.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

async function pull(page: Page, from: string, distance: number) {
  const finger = await fingerOn(page, page.getByTestId(from));
  await finger.drag(0, distance);
  await finger.lift();
}

test('the tray opens under the finger, refreshes, folds into a scroll, and puts an author aside', async ({
  page,
  sandbox,
}) => {
  await startSignedIn(page, { server: sandbox.url });
  await page.goto('/social');
  await page.getByTestId('social-tab-discussions').tap();
  const folded = page.getByTestId('tiroir-minis');
  await expect(folded).toBeVisible();

  await pull(page, 'tiroir-minis', 320);
  await expect(folded).toBeHidden();
  await Promise.all([page.waitForRequest(/\/status\/tray/), pull(page, 'discussions-filtres', 480)]);
  await expect(page.getByTestId('tiroir-actualisation')).toBeHidden();

  await page.setViewportSize({ width: 390, height: 480 });
  await pull(page, 'discussions-filtres', -150);
  await expect(folded).toBeVisible();
  await expect.poll(() => page.getByTestId('discussions-liste').evaluate((list) => list.scrollTop)).toBeGreaterThan(0);
  await page.getByTestId('discussions-liste').evaluate((list) => list.scrollTo(0, 0));

  await folded.tap();
  const first = page.getByTestId('tuile-tiroir-1').getByRole('button');
  await expect(first).toHaveAccessibleName('rosalie');
  const hide = page.getByRole('button', { name: 'Masquer', exact: true });
  await longPress(page, first, hide);
  await hide.tap();
  await expect(first).not.toHaveAccessibleName('rosalie');

  await page.getByTestId('tiroir-tout-voir').tap();
  await page.getByTestId('statuts-masques').tap();
  await page.getByRole('button', { name: /Afficher les statuts.*rosalie/ }).tap();
  await expect(page.getByTestId('statuts-masques')).toBeHidden();
});

test('a memory is deleted for good, and comes back when the server refuses', async ({ page, sandbox }) => {
  const me = await startSignedIn(page, { server: sandbox.url });
  const kept = () => statusesIn(sandbox.world).all.filter(({ authorId }) => authorId === me.id);
  const before = kept().length;
  const id = kept()[0]?.id;
  const remove = async () => {
    await page.getByTestId(`souvenir-supprimer-${id}`).tap();
    await page.getByRole('button', { name: 'Supprimer', exact: true }).tap();
  };
  await page.goto('/social');
  await openRoute(page, 'StatusArchiveScreen');

  await page.route(`**/status/${id}`, (route) => route.fulfill({ status: 409, json: {} }), { times: 1 });
  await remove();
  await expect(page.getByText("Ça n'a pas marché")).toBeVisible();
  await remove();
  await expect.poll(() => kept().length).toBe(before - 1);
  await expect(page.getByTestId(`souvenir-${id}`)).toBeHidden();
});
