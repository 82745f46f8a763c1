import type { Page } from '@playwright/test';
import type { World } from '../sandbox/base/world.ts';
import { betsToSettle, settleNow } from '../sandbox/betting/settleNow.ts';
import { followedBy } from '../sandbox/social/follows.ts';
import { relationOf } from '../sandbox/social/relations.ts';
import { openRoute } from './openRoute.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

test.beforeEach(async ({ page, sandbox }) => {
  await startSignedIn(page, { server: sandbox.url });
});

function named(world: World, name: string) {
  const member = world.findMember(name);
  if (!member) throw new Error(`Nobody is called ${name}.`);
  return member;
}

const answer = (page: Page, name: string) => page.getByRole('dialog').getByRole('button', { name, exact: true }).tap();

async function pickPicture(page: Page, button: string) {
  const chooser = page.waitForEvent('filechooser');
  await page.getByTestId(button).tap();
  await (await chooser).setFiles('assets/brand/icon.png');
}

test('a scanned stranger is asked once, withdrawn from, followed and blocked', async ({ page, sandbox: { world } }) => {
  const me = named(world, 'noor');
  const isStranger = (one: typeof me) =>
    !one.password && relationOf(world, me, one).friendshipStatus === 'NONE' && !followedBy(world, me).has(one.id);
  const player = named(world, world.members.find(isStranger)?.username ?? '');
  const relation = () => relationOf(world, me, player).friendshipStatus;

  await page.goto(`/user/${player.id}?ami=1`);
  await answer(page, 'Ajouter');
  await expect.poll(relation).toBe('PENDING_SENT');
  // A second scan must not offer a yes that would withdraw the request.
  await page.goto(`/user/${player.id}?ami=1`);
  await expect(page.getByTestId('profil-action-demandeEnvoyee')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await page.getByTestId('profil-action-demandeEnvoyee').tap();
  await answer(page, 'Retirer');
  await expect(page.getByTestId('profil-ami-ou-suivre')).toBeVisible();
  await expect.poll(relation).toBe('NONE');

  await page.getByTestId('profil-action-suivre').tap();
  await expect.poll(() => followedBy(world, me).has(player.id)).toBe(true);
  await page.getByTestId('profil-menu').tap();
  await page.getByTestId('menu-profil-ami-bloquer').tap();
  await answer(page, 'Bloquer');
  await expect(page.getByTestId('profil-autre')).toHaveCount(0);
  await openRoute(page, 'FriendProfileScreen', { friendId: player.id });
  await expect(page.getByTestId('profil-etat-indisponible')).toBeVisible();
});

test('an edit keeps what a failed upload leaves, asks before leaving, and shows at once', async ({ page, sandbox }) => {
  const me = named(sandbox.world, 'noor');
  const formerPhoto = me.avatar;
  await page.goto('/profile');
  await page.getByTestId('profil-modifier').tap();
  const form = page.getByTestId('profil-modifier-screen');
  await form.getByTestId('profil-pseudo').fill('malo');
  await expect(form.getByTestId('profil-pseudo-pris')).toBeVisible();
  await expect(form.getByTestId('profil-enregistrer')).toBeDisabled();
  // Somebody takes the name between its check and the save.
  await form.getByTestId('profil-pseudo').fill('tout_neuf');
  await expect(form.getByTestId('profil-pseudo-libre')).toBeVisible();
  named(sandbox.world, 'awa').username = 'tout_neuf';
  await form.getByTestId('profil-enregistrer').tap();
  await answer(page, 'OK');
  await expect(form.getByTestId('profil-pseudo-pris')).toBeVisible();
  await form.getByTestId('profil-pseudo').fill('noor_la_devineresse');
  await form.getByTestId('profil-bio').fill('Nouvelle saison.');
  await pickPicture(page, 'photo-changer');
  await expect(form.getByTestId('profil-non-enregistre')).toContainText('pseudo, bio, photo');

  await page.route('**/media/upload/avatar', (route) => route.fulfill({ status: 413, json: {} }), { times: 1 });
  await form.getByTestId('profil-enregistrer').tap();
  await expect(page.getByRole('dialog')).toContainText(/trop lourde.*sont enregistrés/);
  await answer(page, 'OK');
  await expect(form.getByTestId('profil-non-enregistre')).toHaveText(/^1 changement.*photo$/);
  await expect(form.getByTestId('profil-refus-photo')).toContainText('trop lourde');
  expect(me).toMatchObject({ username: 'noor_la_devineresse', bio: 'Nouvelle saison.', avatar: formerPhoto });

  await form.getByTestId('profil-annuler').tap();
  await answer(page, 'Annuler');
  await form.getByTestId('profil-enregistrer').tap();
  await expect(form).toHaveCount(0);
  await expect(page.getByTestId('profile-username')).toHaveText(/noor_la_\s*devineresse/);
  await expect(page.getByTestId('profil-bio')).toHaveText('Nouvelle saison.');
  await expect(page.getByTestId('profil-photo').locator(`img[src*="${me.avatar}"]`)).toBeVisible();
  expect(me.avatar).not.toBe(formerPhoto);
});

test('the cover changes in place, and the address with its code', async ({ page, sandbox: { world } }) => {
  const me = named(world, 'noor');
  await page.goto('/profile');
  const changeCover = async () => {
    await page.getByTestId('profil-couverture').tap({ position: { x: 120, y: 110 } });
    await pickPicture(page, 'profil-image-changer');
  };
  // An answer without an address is no success, and leaves the former cover.
  await page.route('**/media/upload/cover', (route) => route.fulfill({ json: {} }), { times: 1 });
  await changeCover();
  await answer(page, 'OK');
  await expect(page.locator(`img[src*="${me.cover}"]`)).toBeVisible();
  await changeCover();
  await expect(page.getByText('Couverture changée')).toBeVisible();
  await expect(page.locator(`img[src*="${me.cover}"]`)).toHaveAttribute('src', /uploads/);

  await openRoute(page, 'EditProfileScreen', { ouvrir: 'email' });
  await page.getByTestId('email-envoyer-code').tap();
  await expect(page.getByTestId('email-envoyer-code')).toBeDisabled();
  await expect.poll(() => world.mailbox.latestCode(me.email)).toBeDefined();
  await page.getByTestId('email-code').fill(world.mailbox.latestCode(me.email) ?? '');
  await page.getByTestId('email-adresse').fill(named(world, 'malo').email);
  await page.getByTestId('email-envoyer').tap();
  await expect(page.getByTestId('email-erreur')).toContainText('Un autre compte');
  await page.getByTestId('email-adresse').fill('noor@exemple.fr');
  await page.getByTestId('email-envoyer').tap();
  await expect(page.getByTestId('profil-modifier-screen')).toHaveCount(0);
  expect(me.email).toBe('noor@exemple.fr');
});

test("the statistics agree with the member's bets, and an accepted request reaches their counters", async ({
  page,
  sandbox: { world },
}) => {
  const me = named(world, 'noor');
  const bets = world.market.betsOf(me.id);
  await page.goto('/profile');
  await page.getByTestId('espace-statistiques').tap();
  await expect(page.getByTestId('statistiques-paris')).toHaveAccessibleName(`${bets.length} paris`);
  const won = bets.filter(({ status }) => status === 'WON').length;
  await expect(page.getByTestId('statistiques-detail')).toContainText(new RegExp(`Gagnés\\s*${won}(?!\\d)`));
  const lost = bets.filter(({ status }) => status === 'LOST').length;
  const rate = Math.round((100 * won) / (won + lost));
  await expect(page.getByTestId('statistiques-reussite')).toContainText(new RegExp(`^${rate}\\s%`));
  await page.getByTestId('entete-v2-retour').tap();

  const matched = betsToSettle(world).find(({ member }) => member === me);
  settleNow(world, matched?.bet.id, false);
  await page.getByTestId('espace-statistiques').tap();
  await expect(page.getByTestId('statistiques-paris')).toBeVisible();
  await page.getByTestId('statistiques-periode').getByText('30 jours').tap();
  await expect(page.getByTestId('statistiques-paris')).toHaveCount(0);
  await page.getByTestId('entete-v2-retour').tap();

  const friends = me.friends.length;
  await openRoute(page, 'FriendProfileScreen', { friendId: named(world, 'awa').id });
  await page.getByTestId('profil-action-accepter').tap();
  await expect(page.getByTestId('profil-action-defier')).toBeVisible();
  await page.getByTestId('profil-retour').tap();
  await expect(page.getByTestId('espace-amis')).toContainText(`${friends + 1} amis · 1 demande`);
});
