import type { Page } from '@playwright/test';
import { conversationsIn } from '../sandbox/chat/conversations.ts';
import { madeStickers } from '../sandbox/stickers/madeStickers.ts';
import { fingerOn } from './finger.ts';
import { isAccessible } from './isAccessible.ts';
import { openRoute } from './openRoute.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

type Chosen = string | { name: string; mimeType: string; buffer: Buffer };

async function pick(page: Page, button: string, file: Chosen) {
  const chooser = page.waitForEvent('filechooser');
  await page.getByTestId(button).tap();
  await (await chooser).setFiles(file);
}

async function drag(page: Page, testID: string, dx: number) {
  const finger = await fingerOn(page, page.getByTestId(testID));
  await finger.drag(dx, 0, 4);
  await finger.lift();
}

async function boxOf(page: Page, testID: string) {
  const box = await page.getByTestId(testID).boundingBox();
  if (!box) throw new Error(`${testID} isn't shown.`);
  return box;
}

/** Two fingers that close in on the middle of the scene, each from `from` points to `to`. */
async function pinch(page: Page, from: number, to: number) {
  const { x, y, width, height } = await boxOf(page, 'editeur-scene');
  const fingers = (away: number) => [-1, 1].map((side) => ({ x: x + width / 2 + side * away, y: y + height / 2 }));
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: fingers(from) });
  for (let away = from - 10; away >= to; away -= 10) {
    await devtools.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: fingers(away) });
  }
  await devtools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

async function openStickers(page: Page) {
  await page.getByTestId('chat-saisie-emoji').tap();
  await page.getByTestId('panneau-onglet-sonic').tap();
}

async function create(page: Page, name: string) {
  await page.getByTestId('video-continuer').tap();
  await page.getByTestId('creation-nom').fill(name);
  await page.getByTestId('video-continuer').tap();
}

test('a video is trimmed, framed, converted and sent as a sticker', async ({ page, sandbox: { url, world } }) => {
  const me = world.findMember((await startSignedIn(page, { server: url })).username);
  const malo = world.findMember('malo');
  if (!me || !malo) throw new Error('Nobody to talk to.');
  const conversation = conversationsIn(world).between(me, malo.id);
  await page.goto('/wallet');
  await openRoute(page, 'DirectChat', { friendId: malo.id, friendUsername: 'malo', conversationId: conversation.id });
  await openStickers(page);
  await page.getByTestId('stickers-sonores-creer').tap();
  await page.getByTestId('creer-sticker-video').tap();
  await pick(page, 'video-source', 'e2e/clips/twenty-seconds.mp4');
  await expect(page.getByTestId('editeur-en-pause')).toBeVisible();
  await expect(page.getByTestId('decoupeur-attente')).toBeHidden();
  await isAccessible(page, '[data-testid="video-sticker-screen"]');

  const second = (await boxOf(page, 'decoupeur-piste')).width / 20;
  await drag(page, 'decoupeur-fenetre', 5 * second);
  await drag(page, 'decoupeur-poignee-fin', -4 * second);
  await expect(page.getByTestId('editeur-debut')).toHaveText(/^5,0/);
  await expect(page.getByTestId('editeur-fin')).toHaveText(/^7,0/);

  const whole = await boxOf(page, 'cadre-carre');
  await pinch(page, 90, 10);
  await expect.poll(async () => (await boxOf(page, 'cadre-carre')).width).toBeCloseTo(0.35 * whole.width, 0);
  await drag(page, 'editeur-scene', -170);
  await expect.poll(async () => (await boxOf(page, 'cadre-carre')).x).toBeCloseTo(16, 0);

  await page.getByTestId('editeur-scene').tap();
  await expect(page.getByTestId('editeur-position')).toHaveText(/^[56],[1-9]/);

  await create(page, 'Mire');
  await page.getByTestId('conversion-termine').tap({ timeout: 30_000 });
  const [made] = madeStickers(world);
  expect(made).toMatchObject({ name: 'Mire', audioDuration: 2 });
  // The clip's leftmost bar is red, and its middle isn't.
  const colour = await page.evaluate(async (address) => {
    const canvas = new OffscreenCanvas(224, 224).getContext('2d');
    canvas?.drawImage(await createImageBitmap(await (await fetch(address)).blob()), 0, 0);
    return [...(canvas?.getImageData(20, 20, 1, 1).data ?? [])].map((channel) => channel > 128);
  }, made?.thumbnailUrl ?? '');
  expect(colour).toEqual([true, false, false, true]);

  await openStickers(page);
  await page.getByTestId(`sticker-sonore-${made?.id}`).tap();
  await expect.poll(() => conversation.messages.at(-1)?.sonicStickerId).toBe(made?.id);
});

test('what cannot become a sticker is told where it is known, and a failure keeps the work', async ({
  page,
  sandbox,
}) => {
  await startSignedIn(page, { server: sandbox.url });
  await page.goto('/wallet');
  await openRoute(page, 'VideoToStickerScreen');
  await pick(page, 'video-source', { name: 'lourde.mp4', mimeType: 'video/mp4', buffer: Buffer.alloc(5_242_881) });
  await expect(page.getByTestId('video-refus')).toContainText('dépasse 5 Mo');
  await expect(page.getByTestId('video-continuer')).toBeDisabled();
  await pick(page, 'video-changer', { name: '<b>.mp4', mimeType: 'video/mp4', buffer: Buffer.from('No video.') });
  await expect(page.getByTestId('editeur-illisible')).toBeVisible();
  await page.getByText('Choisir une autre vidéo').tap();

  await pick(page, 'video-source', 'e2e/clips/silent.mp4');
  await page.getByTestId('editeur-debut-apres').tap();
  await create(page, 'Muet');
  await page.getByTestId('conversion-modifier-extrait').tap({ timeout: 20_000 });
  await expect(page.getByTestId('editeur-debut')).toHaveText(/^0,1/);
  await page.getByTestId('video-continuer').tap();
  await expect(page.getByTestId('creation-nom')).toHaveValue('Muet');

  await page.getByTestId('creation-annuler').tap();
  await page.getByRole('button', { name: 'Abandonner' }).tap();
  await expect(page.getByTestId('video-sticker-screen')).toBeHidden();
});
