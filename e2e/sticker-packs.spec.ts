import type { Page, Route } from '@playwright/test';
import { READY_MEMBERS } from '../sandbox/members/readyMembers.ts';
import { madeStickers } from '../sandbox/stickers/madeStickers.ts';
import { packsOf, reviewPacks } from '../sandbox/stickers/packs.ts';
import { openRoute } from './openRoute.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

test.use({ contextOptions: { reducedMotion: 'reduce' }, actionTimeout: 20_000 });

async function tap(page: Page, ...ids: string[]) {
  for (const id of ids) await page.getByTestId(id).tap();
}

async function choosePicture(page: Page, id: string) {
  const chooser = page.waitForEvent('filechooser');
  await tap(page, id);
  await (await chooser).setFiles('assets/brand/icon.png');
}

/** A sheet or a dialog takes no press in its first moment. */
const pressUntilGone = (button: ReturnType<Page['locator']>) =>
  expect(async () => {
    if (await button.isVisible()) await button.tap({ timeout: 1000 });
    await expect(button).toBeHidden({ timeout: 1500 });
  }).toPass();

const answer = async (page: Page, name: string) => {
  const button = page.getByRole('button', { name, exact: true });
  await button.waitFor();
  await pressUntilGone(button);
};

const openPicker = (page: Page) => tap(page, 'chat-saisie-emoji', 'panneau-onglet-sonic');

test('a photo and a recording outlast a refusal, are sent, and are heard by the friend', async ({
  page,
  sandbox,
  browser,
}) => {
  test.slow();
  const me = await startSignedIn(page, { server: sandbox.url });
  const other = await (await browser.newContext()).newPage();
  const friend = await startSignedIn(other, { server: sandbox.url, member: READY_MEMBERS.friend });
  await page.goto('/');
  await openRoute(page, 'DirectChat', { friendId: friend.id, friendUsername: friend.username });
  await openPicker(page);
  await tap(page, 'stickers-sonores-creer');
  await page.getByTestId('creer-sticker-photo').waitFor();
  await pressUntilGone(page.getByTestId('creer-sticker-photo'));

  await expect(page.getByTestId('creation-suivant')).toBeDisabled();
  await choosePicture(page, 'creation-galerie');
  await tap(page, 'creation-suivant', 'creation-enregistrer');
  await expect(page.getByTestId('creation-duree')).toHaveText(/^[2-6],/);
  await tap(page, 'creation-enregistrer', 'creation-suivant');
  await page.getByTestId('creation-nom').fill(' Mon cri ');
  await page.getByTestId('creation-tags').fill('Été,b,c,d,e,f');
  await expect(page.getByTestId('creation-tags-phrase')).toContainText(/Ignorés.*f\./);
  for (const [status, code, reason] of [
    [503, 'sticker_visual_busy', 'Trop de stickers'],
    [500, undefined, "n'a pas été créé"],
  ] as const) {
    const refuse = (route: Route) => route.fulfill({ status, json: { code } });
    await page.route('**/create-multipart', refuse, { times: 1 });
    await tap(page, 'creation-suivant');
    await expect(page.getByTestId('creation-refus')).toContainText(reason);
  }
  await tap(page, 'creation-suivant');
  await expect(page.getByTestId('creation-sticker-photo')).toBeHidden();
  expect(madeStickers(sandbox.world)).toMatchObject([{ name: 'Mon cri', tags: ['ete', 'b', 'c', 'd', 'e'] }]);

  await openPicker(page);
  await tap(page, 'sticker-sonore-made-1');
  await other.addInitScript(() => {
    const { play } = HTMLMediaElement.prototype;
    HTMLMediaElement.prototype.play = function (this: HTMLMediaElement) {
      this.addEventListener('ended', () => Object.assign(globalThis, { heard: this.src }));
      return play.call(this);
    };
  });
  await other.goto('/');
  await openRoute(other, 'DirectChat', { friendId: me.id, friendUsername: me.username });
  await other.getByRole('button', { name: 'Sticker sonore. Écouter' }).last().tap();
  await other.waitForFunction(() => (globalThis as { heard?: string }).heard?.includes('made-1-audio'));
});

test('a pack is found, downloaded, rated and removed, and the picker follows', async ({ page, sandbox }) => {
  await startSignedIn(page, { server: sandbox.url });
  const friend = sandbox.world.findMember(READY_MEMBERS.friend.email);
  await page.goto('/');
  await openRoute(page, 'DirectChat', { friendId: friend?.id, friendUsername: friend?.username });
  await openPicker(page);
  await expect(page.getByTestId('sticker-sonore-sonic-but')).toBeVisible();
  await tap(page, 'stickers-sonores-packs', 'pack-pack-1', 'pack-detail-telecharger', 'pack-etoile-4');
  await expect(page.getByTestId('pack-ma-note')).toHaveAttribute('aria-valuenow', '4');
  await expect(page.getByTestId('pack-moyenne')).toContainText('401 notes');
  await page.getByTestId('pack-ma-note').press('ArrowLeft');
  await expect(page.getByTestId('pack-ma-note')).toHaveAttribute('aria-valuenow', '3');
  await tap(page, 'pack-sticker-pack-1-but-ecouter', 'pack-sticker-pack-1-bravo-ecouter');
  await expect(page.getByTestId(/-lecteur$/)).toHaveAttribute('data-testid', 'pack-sticker-pack-1-bravo-lecteur');

  const back = (screen: string) => page.getByTestId(screen).getByTestId('packs-v2-retour').tap();
  await back('pack-detail');
  await back('marche-packs');
  await expect(page.getByTestId('sticker-sonore-pack-1-but')).toBeInViewport();

  // Its author takes it off the market: whoever removes it now can't come back to it.
  Object.assign(packsOf(sandbox.world).all.get('pack-1') ?? {}, { status: 'DRAFT' });
  await tap(page, 'stickers-sonores-packs', 'marche-mes-packs');
  await page.getByTestId('packs-telecharges').getByTestId('pack-pack-1').tap();
  await tap(page, 'pack-etoile-5');
  await expect(page.getByText('Hors catalogue')).toBeVisible();
  await tap(page, 'pack-detail-retirer');
  await answer(page, 'Retirer');
  await expect(page.getByText('Aucun pack téléchargé')).toBeVisible();
});

test('a pack is made, filled, submitted under its last name, reviewed, found and unpublished', async ({
  page,
  sandbox,
}) => {
  await startSignedIn(page, { server: sandbox.url });
  await page.goto('/my-packs');
  await tap(page, 'mes-packs-segment-created', 'pack-cree-pack-25-supprimer');
  await answer(page, 'Supprimer');
  await expect(page.getByTestId('pack-cree-pack-25')).toBeHidden();

  await tap(page, 'mes-packs-creer');
  await page.getByTestId('nouveau-pack-nom').fill('Essai');
  await tap(page, 'nouveau-pack-creer', 'editeur-soumettre');
  await expect(page.getByText('Ajoute une couverture pour soumettre ce pack.').filter({ visible: true })).toBeVisible();
  await choosePicture(page, 'editeur-couverture');
  await tap(page, 'pack-autre-pack-25-rire');
  await expect(page.getByTestId('editeur-dans-le-pack')).toContainText('Fou rire');
  await expect(page.getByTestId('editeur-couverture')).toHaveText("Changer l'image");
  await page.getByTestId('editeur-nom').fill('Mes classiques');
  await tap(page, 'editeur-soumettre');
  await expect(page.getByTestId('editeur-pack')).toBeHidden();
  await expect(page.getByTestId('pack-cree-pack-26')).toContainText(/Mes classiques.*En validation/);

  // The editor's own copy of the pack still waits for its review.
  reviewPacks(sandbox.world, 'Trop court.');
  await openRoute(page, 'SonicStickerPacksMarket');
  await tap(page, 'marche-mes-packs', 'pack-cree-pack-26-modifier', 'editeur-soumettre');
  await expect(page.getByTestId('editeur-pack')).toBeHidden();

  reviewPacks(sandbox.world, null);
  await openRoute(page, 'SonicStickerPacksMarket');
  await tap(page, 'marche-tri-recent');
  await expect(page.getByTestId('pack-pack-26')).toContainText('Mes classiques');
  await tap(page, 'marche-mes-packs', 'pack-cree-pack-26-depublier');
  await answer(page, 'Retirer');
  await expect(page.getByTestId('pack-cree-pack-26-etat')).toHaveText('Brouillon');

  await tap(page, 'pack-cree-pack-26-modifier');
  await page.getByTestId('editeur-description').fill('Tapé juste avant de partir');
  await page.goBack();
  await expect.poll(() => packsOf(sandbox.world).all.get('pack-26')?.description).toBe('Tapé juste avant de partir');
  await tap(page, 'pack-cree-pack-26-modifier');
  await expect(page.getByTestId('editeur-description')).toHaveValue('Tapé juste avant de partir');
});

test('a failed page of the market keeps the list, and a pack without a page is edited from the list', async ({
  page,
  sandbox,
}) => {
  await startSignedIn(page, { server: sandbox.url });
  await page.route(/offset=20/, (route) => route.fulfill({ status: 400, json: {} }), { times: 2 });
  await page.goto('/sonic-packs');
  await page.getByTestId('pack-pack-1').waitFor();
  const reach = (id: string) =>
    expect(async () => {
      await page.getByTestId('marche-packs-liste').evaluate((list) => {
        for (const box of [list, ...list.querySelectorAll('div')]) box.scrollTop = 1e5;
      });
      await expect(page.getByTestId(id)).toBeVisible({ timeout: 500 });
    }).toPass();
  await reach('marche-page-suivante-reessayer');
  await tap(page, 'marche-page-suivante-reessayer');
  await reach('pack-pack-24');

  await page.route('**/sonic-sticker-packs/pack-25', (route) => route.fulfill({ status: 404, json: {} }));
  await openRoute(page, 'PackEditor', { packId: 'pack-25' });
  await tap(page, 'editeur-retirer-pack-25-rire');
  await expect(page.getByTestId('pack-autre-pack-25-rire')).toBeAttached();
  packsOf(sandbox.world).all.delete('pack-25');
  await page.route('**/pack-25/stickers/*', (route) => route.fulfill({ json: {} }));
  await tap(page, 'editeur-retirer-pack-25-quoi');
  await expect(page.getByText('Ce pack a été supprimé.')).toBeVisible();
  await expect(page.getByTestId('editeur-pack')).toBeHidden();
});
