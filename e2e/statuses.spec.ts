import type { Page } from '@playwright/test';
import { READY_MEMBERS } from '../sandbox/members/readyMembers.ts';
import type { Sandbox } from '../sandbox/startSandbox.ts';
import { statusesIn } from '../sandbox/status/seedStatuses.ts';
import { fingerOn } from './finger.ts';
import { openRoute } from './openRoute.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

test.use({ contextOptions: { reducedMotion: 'reduce' }, permissions: ['microphone'] });

const idOf = ({ world }: Sandbox, name: string) => world.findMember(name)?.id;

function liveOf(sandbox: Sandbox, name: string) {
  const { all, isLive } = statusesIn(sandbox.world);
  return all.filter((status) => status.authorId === idOf(sandbox, name) && isLive(status));
}

async function start(page: Page, { url }: Sandbox, member?: typeof READY_MEMBERS.friend) {
  await startSignedIn(page, { server: url, member });
  await page.goto('/wallet');
}

async function tap(page: Page, ...ids: string[]) {
  for (const id of ids) await page.getByTestId(id).tap();
}

async function publish(page: Page) {
  await tap(page, 'statut-publier');
  await expect(page.getByTestId('statut-composeur')).toBeHidden();
}

async function pull(page: Page, distance: number) {
  const finger = await fingerOn(page, page.getByTestId('statut-suivant'));
  await finger.drag(0, distance, 6);
  await finger.lift();
}

test('a text is published, a friend reacts and replies, and its author sees that', async ({
  page,
  browser,
  sandbox,
}) => {
  test.slow();
  await start(page, sandbox);
  await openRoute(page, 'CreateStatus');
  await expect(page.getByTestId('statut-publier')).toBeDisabled();
  await page.getByTestId('statut-texte').fill(' Ce soir, on gagne ');
  await tap(page, 'statut-outil-style', 'statut-style-editorial', 'statut-outil-fond', 'statut-fond-3');
  await expect(page.getByTestId('statut-texte')).toHaveCSS('font-family', /Playfair/);
  await tap(page, 'statut-outil-fond', 'statut-audience', 'statut-audience-FRIENDS');
  await publish(page);
  const published = { content: 'Ce soir, on gagne', backgroundPreset: 3, fontPreset: 1, isForFriends: true };
  expect(liveOf(sandbox, 'noor')).toMatchObject([published]);

  const malo = await (await browser.newContext()).newPage();
  await start(malo, sandbox, READY_MEMBERS.friend);
  await openRoute(malo, 'StatusViewer', { userId: idOf(sandbox, 'noor') });
  await expect(malo.getByTestId('statut-pique-texte')).toHaveText('Ce soir, on gagne', { timeout: 30_000 });
  // An open answer holds the status, which would be over on a slow machine otherwise.
  await pull(malo, -160);
  // The browser takes the first tap after a swipe for the end of its scrolling.
  await tap(malo, 'statut-reponse', 'statut-reaction-0');
  await malo.getByTestId('statut-reponse').fill('On y croit');
  await tap(malo, 'statut-envoyer');
  await expect(malo.getByText('Réponse envoyée')).toBeVisible();
  await expect(malo.getByTestId('statut-reactions')).toBeHidden();

  await openRoute(page, 'DirectChat', { friendId: idOf(sandbox, 'malo'), friendUsername: 'malo' });
  await expect(page.getByTestId('chat-rangee').filter({ hasText: 'On y croit' })).toContainText('Ce soir, on gagne');
  await openRoute(page, 'StatusViewer', { userId: idOf(sandbox, 'noor') });
  await page.getByRole('button', { name: '1 vue' }).tap();
  await expect(page.getByTestId('statut-spectateurs')).toContainText('🔥');
});

test('the viewer moves by taps and by itself, holds, takes a vote and is pulled away', async ({ page, sandbox }) => {
  test.slow();
  const [text, photo, poll] = statusesIn(sandbox.world).all;
  const noor = idOf(sandbox, 'noor') ?? '';
  await start(page, sandbox);
  await openRoute(page, 'StatusViewer', { userId: text?.authorId });
  await tap(page, 'statut-suivant');
  await expect(page.getByTestId('statut-legende-photo')).toHaveText(photo?.content ?? '');
  await tap(page, 'statut-precedent');

  const finger = await fingerOn(page, page.getByTestId('statut-suivant'));
  await expect(page.getByTestId('segment-0').locator('../../..')).toHaveCSS('opacity', '0');
  const filled = async () => (await page.getByTestId('segment-0').boundingBox())?.width;
  const held = await filled();
  await page.evaluate(() => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done))));
  expect(await filled()).toBe(held);
  await finger.lift();
  await expect(page.getByTestId('statut-pique-texte')).toBeVisible();
  await expect(page.getByTestId('statut-legende-photo')).toBeVisible({ timeout: 10_000 });

  await tap(page, 'statut-suivant');
  await expect(page.getByTestId('statut-issue-A')).not.toContainText('%');
  await tap(page, 'statut-issue-B');
  await expect(page.getByTestId('statut-issue-A')).toContainText('%');
  expect([poll?.votes.get(noor), text?.views.has(noor)]).toEqual(['B', true]);
  await pull(page, 200);
  await expect(page.getByTestId('statut-lecteur')).toBeHidden({ timeout: 3000 });
});

test('a draft outlives a failed publication and a restart with its photo and its sound', async ({ page, sandbox }) => {
  test.slow();
  await start(page, sandbox);
  await openRoute(page, 'CreateStatus');
  await tap(page, 'statut-forme-AUDIO', 'statut-audio-micro');
  await expect(page.getByTestId('statut-audio-chrono')).toContainText(/0:0[1-9]/);
  await tap(page, 'statut-audio-terminer', 'statut-forme-IMAGE');
  const chooser = page.waitForEvent('filechooser');
  await tap(page, 'statut-choisir');
  await (await chooser).setFiles('assets/brand/icon.png');
  await page.getByTestId('statut-legende').fill('Notre logo');
  await page.route('**/status/image', (route) => route.fulfill({ status: 413, json: { message: 'Trop lourd.' } }), {
    times: 1,
  });
  await tap(page, 'statut-publier');
  await expect(page.getByText('Trop lourd.')).toBeVisible();
  const isKept = () => page.evaluate(() => '@zuv/statut/brouillon' in localStorage);
  await expect.poll(isKept).toBe(true);

  await page.goto('/wallet');
  await openRoute(page, 'CreateStatus');
  await expect(page.getByTestId('statut-legende')).toHaveValue('Notre logo');
  await expect(page.getByTestId('statut-photo')).toBeVisible();
  await tap(page, 'statut-forme-AUDIO');
  await publish(page);
  const sound = { type: 'AUDIO', content: 'Notre logo', transcription: expect.any(String) };
  await expect.poll(() => liveOf(sandbox, 'noor')).toMatchObject([sound]);
  // What the other forms hold stays as the draft.
  await openRoute(page, 'CreateStatus');
  await expect(page.getByTestId('statut-photo')).toBeVisible();
  await publish(page);
  await expect.poll(isKept).toBe(false);
});

test('a klash and a post are shared as statuses, and one of them is deleted', async ({ page, sandbox }) => {
  test.slow();
  const shared = statusesIn(sandbox.world).all;
  await start(page, sandbox);
  await openRoute(page, 'PostDetail', { postId: shared.find(({ feedPostId }) => feedPostId)?.feedPostId });
  await tap(page, 'publication-menu');
  await page
    .getByRole('dialog')
    .getByText(/statut/i)
    .tap();
  await expect(page.getByText('Publié dans ton statut')).toBeVisible();

  await openRoute(page, 'WallBetDetail', { wallBetId: shared.find(({ wallBetId }) => wallBetId)?.wallBetId });
  await page
    .getByRole('button', { name: /^Partager/ })
    .first()
    .tap();
  await tap(page, 'partage-klash-statut');
  await page.getByTestId('statut-legende').fill('À relever');
  await publish(page);

  await openRoute(page, 'StatusViewer', { userId: idOf(sandbox, 'noor') });
  await tap(page, 'statut-supprimer');
  await page.getByRole('dialog').getByRole('button', { name: 'Supprimer' }).tap();
  await expect(page.getByTestId('klash-statut-scene')).toContainText('À relever');
  expect(liveOf(sandbox, 'noor')).toMatchObject([{ type: 'WALLBET_SHARE' }]);
});
