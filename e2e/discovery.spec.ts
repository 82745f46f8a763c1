/*
 * Drives the ways to find people: suggestions, search by name, QR codes, the address book and the
 * lists of followers. Before each test the member is signed in, and most tests then take from
 * `people` a stranger who has no friendship with them. Taps are made on the page, while follows,
 * dismissals and requests are often checked in the sandbox world, which tells whether the server
 * took them in. Camera and contact picker are replaced by `holdCode` and `withContacts`, and both
 * depend on when they are called.
 */
import type { Page } from '@playwright/test';
import type { World } from '../sandbox/base/world.ts';
import { dismissedBy } from '../sandbox/social/discoveryRoutes.ts';
import { followedBy } from '../sandbox/social/follows.ts';
import { friendshipsIn } from '../sandbox/social/friendships.ts';
import { othersFor, relationOf } from '../sandbox/social/relations.ts';
import { holdCode, withContacts } from './devices.ts';
import { isAccessible } from './isAccessible.ts';
import { openRoute } from './openRoute.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

// The camera is granted in advance, because the test can't answer a permission prompt of the
// browser.
test.use({ contextOptions: { reducedMotion: 'reduce' }, permissions: ['camera'] });

test.beforeEach(async ({ page, sandbox }) => {
  await startSignedIn(page, { server: sandbox.url });
});

/**
 * `noor` has to be the member whom `startSignedIn` signs in by default. The stranger is the last
 * of the others whose friendship status is NONE, so a request can still be sent to them.
 */
function people(world: World) {
  const me = world.findMember('noor');
  const stranger = me && othersFor(world, me).findLast((one) => relationOf(world, me, one).friendshipStatus === 'NONE');
  if (!me || !stranger) throw new Error('The world has nobody left to meet.');
  return { me, stranger };
}

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('suggestions are followed, unfollowed and dismissed; a stranger is found by name', async ({
  page,
  sandbox: { world },
}) => {
  const { me, stranger } = people(world);
  await page.goto('/social');
  await page.getByTestId('social-tab-decouvrir').tap();
  await expect(page.getByTestId('top-devins-rail')).toBeVisible();
  await page.getByTestId('decouvrir-puce-suggeres').tap();
  const first = await page
    .getByTestId(/^rangee-reseau-/)
    .first()
    .getAttribute('data-testid');
  // The id is read once and used from here on: "the first row" could become someone else when the
  // suggestions change.
  const id = first?.replace('rangee-reseau-', '') ?? '';
  const control = (name: string) => page.getByTestId(`rangee-${name}-${id}`).first();
  await control('suivre').tap();
  await expect.poll(() => followedBy(world, me).has(id)).toBe(true);
  // Right after the first tap, it would be the second half of a double tap.
  await expect(async () => {
    await control('suivre').tap({ timeout: 1000 });
    await expect(button(page, 'Ne plus suivre')).toBeVisible({ timeout: 500 });
  }).toPass();
  await button(page, 'Ne plus suivre').tap();
  await expect.poll(() => followedBy(world, me).has(id)).toBe(false);
  await control('ecarter').tap();
  await expect(control('reseau')).toBeHidden();
  // Compares the whole set, so dismissing one person must not have dismissed another.
  await expect.poll(() => [...dismissedBy(world, me)]).toEqual([id]);

  await page.getByTestId('social-loupe').tap();
  // The keys go to whatever has the focus, so this works only if the tap before put it in the
  // search field. The spaces around the name must not spoil the search.
  await page.keyboard.type(` ${stranger.username} `);
  await page.getByTestId(`resultat-ami-${stranger.id}`).tap();
  await expect(page.getByTestId(`resultat-${stranger.id}`)).toContainText('Demande envoyée');
  await expect.poll(() => friendshipsIn(world).received(stranger)).toMatchObject([{ fromId: me.id }]);
  await isAccessible(page);
});

test('a relation changed on a profile is the same in the suggestions', async ({ page }) => {
  // Takes the first visible match, which passes over copies of a test id on screens that are
  // mounted but hidden.
  const shown = (id: string | RegExp) => page.getByTestId(id).filter({ visible: true }).first();
  await page.goto('/social');
  await shown('social-tab-decouvrir').tap();
  await shown('decouvrir-puce-suggeres').tap();
  const first = page.getByTestId(/^rangee-reseau-/).filter({ has: page.getByRole('button', { name: /^Ajouter/ }) });
  // The id has to be kept now: once the request is sent, this row no longer has an "Ajouter"
  // button, and `first` would slide on to the next person.
  const id = (await first.first().getAttribute('data-testid'))?.replace('rangee-reseau-', '');
  const row = shown(`rangee-reseau-${id}`);
  const openProfile = () => row.getByRole('button').first().tap();

  await shown(`rangee-ami-${id}`).tap();
  await expect(row).toContainText('Demande envoyée');
  await openProfile();
  await expect(shown('profil-action-demandeEnvoyee')).toBeEnabled();
  await shown('profil-action-demandeEnvoyee').tap();
  await button(page, 'Retirer').tap();
  await expect(shown('profil-action-ajouter')).toBeVisible();
  await shown('profil-retour').tap();
  // The request was withdrawn on the profile, and the suggestions must offer "Ajouter" again
  // without being reloaded.
  await expect(shown(`rangee-ami-${id}`)).toHaveAccessibleName(/^Ajouter/);

  await openProfile();
  await shown('profil-action-ajouter').tap();
  await shown('profil-retour').tap();
  await expect(row).toContainText('Demande envoyée');
});

test("the camera and a photo read a player's code; a foreign one opens nothing", async ({
  page,
  sandbox: { world },
}) => {
  const { stranger } = people(world);
  const code = `https://www.zebrolan.example/user/${stranger.id}`;
  const theirPage = page
    .getByText(stranger.username ?? '')
    .locator('visible=true')
    .first();
  await page.goto('/friends');
  await page.getByTestId('amis-ajouter').tap();
  // Same path and same id as the right code, with another host: the host alone must make the
  // scanner refuse it. The sheet is held up before the scanner opens, as `holdCode` has to replace
  // the camera before the page asks for it.
  await holdCode(page, `https://ailleurs.example/user/${stranger.id}`);
  await page.getByTestId('discover-scanner').tap();
  await expect(page.getByTestId('scanner-refus')).toContainText('pas un code Zebrolan');
  // Changes the code under the running camera and keeps the same picture as a file for the photo
  // test below.
  const photo = await holdCode(page, code);
  await expect(page.getByTestId('scanner-qr')).toBeHidden();
  await expect(page.getByTestId('add-friend-screen')).toBeHidden();
  await expect(theirPage).toBeVisible();

  // Empties the sheet, so the camera has nothing to read and the outcomes below come from the
  // chosen photos.
  const blank = await holdCode(page, null);
  await openRoute(page, 'ScannerQr');
  const choose = async (file: typeof photo) => {
    // The wait starts together with the tap; started after it, it could miss the file chooser.
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByTestId('scanner-photo').tap()]);
    await chooser.setFiles(file);
  };
  await choose(blank);
  await expect(page.getByTestId('scanner-refus')).toContainText('Aucun code');
  await choose(photo);
  await expect(page.getByTestId('scanner-qr')).toBeHidden();
  await expect(theirPage).toBeVisible();
});

test('of the address book, only addresses leave the device, and only after consent', async ({
  page,
  sandbox: { world },
}) => {
  const { stranger } = people(world);
  await page.goto('/friends');
  await openRoute(page, 'InviterContacts');
  await expect(page.getByText('Pas de répertoire ici')).toBeVisible();

  // The address is given a leading space and capitals and must still match the stranger. The phone
  // numbers and "pas une adresse" are there to be left out of what is sent.
  await withContacts(page, [
    { name: ['Cousine'], tel: ['06 11 11 11 11'], email: [` ${stranger.email.toUpperCase()}`] },
    { name: ['Papa'], tel: ['06 22 22 22 22'], email: ['papa@exemple.fr', 'pas une adresse'] },
  ]);
  const sent: unknown[] = [];
  // Listens before the page is opened again, so that a request made on opening, before consent,
  // would be recorded too.
  page.on('request', (request) => request.url().includes('/contacts/') && sent.push(request.postDataJSON()));
  // An init script takes effect at the next navigation, so the picker exists only after this
  // `goto`.
  await page.goto('/friends');
  await openRoute(page, 'InviterContacts');
  await button(page, "Autoriser l'accès").tap();
  await expect(button(page, 'Inviter Cousine')).toBeVisible();
  // Keeps the link in `window.link` instead of opening it. It has to come after the page has
  // loaded, since a navigation would discard it; `void` spares `evaluate` from handing back the
  // window.
  await page.evaluate(() => void Object.assign(window, { open: (link: string) => Object.assign(window, { link }) }));
  await button(page, 'Inviter Papa').tap();
  await expect(button(page, 'Invité, Papa')).toBeVisible();
  // The spaces have gone from the number, and `%2F` is the encoded slash before the inviter's
  // name.
  expect(await page.evaluate('link')).toMatch(/^sms:0622222222\?body=.*referral%2Fnoor$/);
  // An invitation has been made by now, and still nothing has been sent: consent comes in the next
  // step.
  expect(sent).toEqual([]);

  await page.getByTestId('contacts-consentir').tap();
  const member = page.getByTestId(`deja-sur-zebrolan-${stranger.id}`);
  await button(page, `Ajouter ${stranger.username} en ami`).tap();
  await expect(member).toContainText('Demande envoyée · Cousine');
  await expect(button(page, 'Inviter Cousine')).toBeHidden();
  // One request, with the stranger's address tidied and Papa's valid one. Names, numbers and the
  // invalid entry stayed behind.
  expect(sent).toEqual([{ emails: [stranger.email, 'papa@exemple.fr'] }]);
  await isAccessible(page);
  await page.getByTestId('contacts-retirer').tap();
  await expect(member).toBeHidden();
});

test('a follower who is followed back joins the other list', async ({ page, sandbox: { world } }) => {
  const { me, stranger } = people(world);
  followedBy(world, stranger).add(me.id);
  // With nobody followed at first, the list starts empty and must end with exactly one person.
  followedBy(world, me).clear();
  await page.goto('/friends');
  await openRoute(page, 'FollowersListScreen', { userId: me.id, tab: 'following' });
  await expect(page.getByText('Aucun abonnement')).toBeVisible();
  await page.getByRole('tab', { name: 'Abonnés' }).tap();
  await page.getByTestId(`abonne-suivre-${stranger.id}`).tap();
  await page.getByRole('tab', { name: 'Abonnements' }).tap();
  // An array asks for as many elements as it has texts, so this also proves that the list holds
  // one row.
  await expect(page.getByTestId(/^abonne-suivre-/)).toHaveText(['Suivi']);
});
