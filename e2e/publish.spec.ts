import type { Page } from '@playwright/test';
import type { World } from '../sandbox/base/world.ts';
import { feedIn } from '../sandbox/feed/posts.ts';
import { fingerOn } from './finger.ts';
import { isAccessible } from './isAccessible.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

test.use({ permissions: ['microphone'] });

test.beforeEach(async ({ page, sandbox }) => {
  const { id } = await startSignedIn(page, { server: sandbox.url });
  const feed = feedIn(sandbox.world);
  feed.posts = feed.posts.filter(({ authorId }) => authorId !== id).slice(0, 10);
  await page.goto('/social');
});

const published = (world: World) => feedIn(world).posts.filter(({ isAPersons }) => isAPersons);

async function openComposer(page: Page, event = 0) {
  await page.getByTestId('social-nouveau').tap();
  await page.getByTestId('feed-action-pronostic').tap();
  await page.getByTestId('composeur-evenements-rangee').nth(event).tap();
}

async function write(page: Page, text: string) {
  await openComposer(page);
  // In this order: a selection that changes while a finger is down gives up its press.
  await page.getByTestId('composeur-texte').fill(text);
  await page.locator('[data-testid^=composeur-bulle-]').first().tap();
}

async function attachPicture(page: Page) {
  const chooser = page.waitForEvent('filechooser');
  await page.getByTestId('composeur-ajouter-photo').tap();
  await (await chooser).setFiles('assets/brand/icon.png');
  await expect(page.getByTestId('composeur-photo')).toBeVisible();
}

async function record(page: Page) {
  await page.getByTestId('composeur-micro').tap();
  await expect(page.getByTestId('composeur-vocal-enregistrement')).toContainText(/0:0[1-9]/);
  await expect(page.getByTestId('composeur-publier')).toBeDisabled();
  await page.getByTestId('composeur-vocal-terminer').tap();
  await expect(page.getByTestId('composeur-vocal-lecteur')).toBeVisible();
}

test("a post with a picture shows at once, becomes the server's, and is sent once", async ({ page, sandbox }) => {
  await write(page, '  Sans trembler  ');
  await attachPicture(page);
  await isAccessible(page);
  const sent: string[] = [];
  page.on('request', (request) => request.url().includes('/media/upload') && sent.push(request.url()));
  const answer = Promise.withResolvers<void>();
  await page.route('**/feed/**', async (route) => {
    if (route.request().postData()?.includes('Sans trembler')) await answer.promise;
    await route.continue();
  });
  await page.getByTestId('composeur-publier').evaluate((button: HTMLElement) => {
    button.click();
    button.click();
  });
  await expect(page.locator('[data-testid^=fil-post-temp-]')).toContainText('Sans trembler');
  await expect(page.getByTestId('composeur')).toHaveCount(0);
  answer.resolve();
  await expect.poll(() => published(sandbox.world).length).toBe(1);
  const [post] = published(sandbox.world);
  await expect(page.getByTestId(`fil-post-${post?.id}`)).toBeInViewport();
  expect([Object.values(post?.texts ?? {}), Boolean(post?.image), sent.length]).toEqual([['Sans trembler'], true, 1]);
});

test('a failed upload and a failed creation keep text, picture and sound, and a success none', async ({
  page,
  sandbox,
}) => {
  await write(page, 'Écoute ça');
  await attachPicture(page);
  await record(page);
  const refusals = ['**/upload/post-image', '**/feed/posts'];
  for (const address of refusals) {
    await page.route(address, (route) => route.fulfill({ status: 422, json: { message: 'Refusé' } }), { times: 1 });
    const refused = page.waitForResponse(address);
    await page.getByTestId('composeur-publier').tap();
    await refused;
    await expect(page.getByTestId('composeur-publier')).toBeEnabled();
    await expect(page.getByTestId('composeur-texte')).toHaveValue('Écoute ça');
    await expect(page.getByTestId('composeur-photo')).toBeVisible();
    await expect(page.getByTestId('composeur-vocal-lecteur')).toBeVisible();
    expect(published(sandbox.world)).toEqual([]);
  }
  await page.getByTestId('composeur-publier').tap();
  await expect.poll(() => published(sandbox.world).length).toBe(1);
  const [post] = published(sandbox.world);
  expect(post?.sound?.duration).toBeGreaterThan(0);
  expect(post?.image).toBeDefined();
  await expect(page.getByTestId(`fil-post-${post?.id}`).getByTestId('publication-audio')).toBeVisible();

  await openComposer(page, 1);
  await expect(page.getByTestId('composeur-texte')).toHaveValue('');
  await expect(page.getByTestId('composeur-photo').or(page.getByTestId('composeur-vocal-lecteur'))).toHaveCount(0);
});

test('a repost carries a pick, a voice and its source; a second one leads to the first', async ({ page, sandbox }) => {
  const [source] = feedIn(sandbox.world).posts;
  const openSheet = async () => {
    await page.getByTestId('publication-republier').tap();
    await page.getByTestId('republier-citer').tap();
  };
  const pick = page.locator('[data-testid^=repost-bulle-]').last();
  await page.goto(`/post/${source?.id}`);
  await openSheet();
  await pick.tap();
  await page.getByTestId('repost-micro').tap();
  await expect(page.getByTestId('repost-vocal-enregistrement')).toContainText(/0:0[2-9]/);
  await page.getByTestId('repost-vocal-enregistrement-terminer').tap();
  const player = page.getByTestId('repost-vocal-lecteur');
  const whole = await player.innerText();
  const finger = await fingerOn(page, player);
  await finger.drag(-30, 0);
  await finger.lift();
  await expect(player).not.toHaveText(whole);
  await page.getByTestId('repost-vocal-lecteur-lecture').tap();
  await expect(player).toHaveText(whole);
  await page.getByTestId('repost-fermer').tap();
  await expect(pick).toHaveCount(0);
  await openSheet();
  await page.getByTestId('repost-publier').tap();
  await expect(page.getByTestId('repost-publier')).toHaveCount(0);
  expect(published(sandbox.world).map(({ quoted, sound }) => [quoted?.id, Boolean(sound)])).toEqual([
    [source?.id, true],
  ]);

  await openSheet();
  await pick.tap();
  await page.getByTestId('repost-publier').tap();
  await page.getByRole('button', { name: 'Voir le mien' }).tap();
  await expect(page).toHaveURL(new RegExp(`${published(sandbox.world)[0]?.id}`));
  await expect(page.getByText('Ton pronostic')).toBeVisible();
});
