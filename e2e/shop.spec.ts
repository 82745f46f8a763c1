import type { Page } from '@playwright/test';
import { rooms } from '../sandbox/base/channel.ts';
import { DAY } from '../sandbox/base/clock.ts';
import { BANK, purse } from '../sandbox/base/ledger.ts';
import { isOpen } from '../sandbox/events/eventSearch.ts';
import { READY_MEMBERS } from '../sandbox/members/readyMembers.ts';
import { equipmentOf, inventoryOf } from '../sandbox/shop/wardrobe.ts';
import { wallIn } from '../sandbox/wall/klashs.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

const action = (page: Page, id: string) => page.getByTestId(`boutique-objet-${id}-action`);
const sheet = (page: Page) => page.getByTestId('boutique-feuille-achat');

/** A sheet takes no press in its first moment. */
const confirm = (page: Page) =>
  expect(async () => {
    if (await sheet(page).isVisible()) await page.getByTestId('boutique-achat-confirmer').tap({ timeout: 1000 });
    await expect(sheet(page)).toBeHidden({ timeout: 2000 });
  }).toPass();

test('an item whose answer is lost and a pack are paid once, and worn', async ({ page, sandbox }) => {
  const { world } = sandbox;
  const { id } = await startSignedIn(page, { server: sandbox.url });
  const noor = world.findMember('noor');
  if (!noor) throw new Error('The sandbox has no such member.');
  inventoryOf(world, noor).length = 0;
  const had = world.ledger.balance(purse(id));
  await page.goto('/');
  await page.getByRole('button', { name: 'Boutique' }).tap();

  sandbox.mishaps.next('cut', { route: 'POST /shop/purchase', afterwards: true });
  await action(page, 'klash_sticker-cible').tap();
  await confirm(page);
  await expect(page.getByTestId('boutique-objet-klash_sticker-cible')).toContainText('Équipé');
  expect(equipmentOf(world, noor).klashSticker?.name).toBe('Cible');

  await page.getByTestId('boutique-pack-pack-depart-acheter').tap();
  await confirm(page);
  await expect(page.getByTestId('boutique-pack-pack-depart')).toContainText('Acheté');
  const left = had - 250_000 - 220_000;
  expect(world.ledger.balance(purse(id))).toBe(left);
  await expect(page.getByTestId('boutique-solde')).toContainText(Math.floor(left / 100).toLocaleString('fr-FR'));

  await page.getByRole('tab', { name: /^Collection/ }).tap();
  await page.getByRole('button', { name: 'Autocollant, Cible' }).tap();
  await page.getByRole('button', { name: 'Équiper Dé' }).tap();
  await expect(page.getByRole('button', { name: 'Autocollant, Dé' })).toBeVisible();
  await page.getByRole('button', { name: 'Dé, équipé' }).tap();
  await expect(page.getByRole('button', { name: 'Autocollant, Vide' })).toBeVisible();
  await page.getByTestId('collection-boutique').tap();
  await expect(page.getByTestId('collection')).toHaveCount(0);
});

test('a balance that is pushed before the answer to a purchase stays', async ({ page, sandbox }) => {
  const { ledger, channel, findMember } = sandbox.world;
  const { id } = await startSignedIn(page, { server: sandbox.url });
  const noor = findMember('noor');
  if (noor) inventoryOf(sandbox.world, noor).length = 0;
  await page.goto('/shop');
  await action(page, 'klash_sticker-cible').tap();
  sandbox.mishaps.next('delay', { route: 'POST /shop/purchase', afterwards: true, seconds: 3 });
  const had = ledger.balance(purse(id));
  await expect(async () => {
    await page.getByTestId('boutique-achat-confirmer').tap({ timeout: 1000 });
    await expect.poll(() => ledger.balance(purse(id)), { timeout: 1500 }).toBeLessThan(had);
  }).toPass();
  ledger.move(BANK, purse(id), 1_234_500, { type: 'BONUS', description: 'Un cadeau' });
  const balance = ledger.balance(purse(id));
  channel.push(rooms.member(id), 'wallet:balance_update', { balance, reason: 'bonus' });

  await expect(sheet(page)).toBeHidden();
  await expect(page.getByTestId('boutique-objet-klash_sticker-cible')).toContainText('Équipé');
  await expect(page.getByTestId('boutique-solde')).toContainText(Math.floor(balance / 100).toLocaleString('fr-FR'));
});

test('another member sees what was bought on the klash, unless it is anonymous', async ({ page, browser, sandbox }) => {
  const { world } = sandbox;
  await startSignedIn(page, { server: sandbox.url });
  const noor = world.findMember('noor');
  const event = world.events.find(
    (one) =>
      isOpen(world, one) &&
      one.outcomes.length === 2 &&
      one.bettingClosesAt > Date.now() + DAY &&
      world.market.betsOn(one.id).every(({ memberId }) => memberId !== noor?.id),
  );
  if (!noor || !event) throw new Error('The sandbox has no such member or event.');
  inventoryOf(world, noor).length = 0;
  const post = (isAnonymous: boolean) => wallIn(world).post(noor, event, { issue: 'A', amount: 200_000, isAnonymous });
  const [signed, anonymous] = [post(false), post(true)];

  await page.goto('/shop');
  await action(page, 'klash_sticker-cible').tap();
  await confirm(page);
  await expect(page.getByTestId('boutique-objet-klash_sticker-cible')).toContainText('Équipé');

  const friend = await (await browser.newContext()).newPage();
  await startSignedIn(friend, { server: sandbox.url, member: READY_MEMBERS.friend });
  await friend.goto(`/event/${event.id}`);
  await friend.getByTestId('event-detail-onglets').getByRole('tab', { name: /^Mur/ }).tap();
  const card = ({ code }: { code: string }) => friend.getByRole('link', { name: code }).filter({ visible: true });
  await expect(card(signed).getByTestId('klash-autocollant-cible')).toBeVisible();
  await expect(card(anonymous)).toBeVisible();
  await expect(card(anonymous).getByTestId(/^klash-autocollant/)).toHaveCount(0);
  await friend.context().close();
});

test('what cannot be bought says why', async ({ page, sandbox }) => {
  await startSignedIn(page, { server: sandbox.url });
  const noor = sandbox.world.findMember('noor');
  if (noor) inventoryOf(sandbox.world, noor).length = 0;
  await page.goto('/shop');
  await page.getByRole('button', { name: /^Autocollants/ }).tap();
  for (const [id, why] of [
    ['couronne', /Il te manque/],
    ['crane', /niveau plus élevé/],
    ['sceau', /épuisé/],
  ] as const) {
    await action(page, `klash_sticker-${id}`).tap();
    await expect(page.getByTestId('boutique-achat-raison')).toHaveText(why);
    await expect(page.getByTestId('boutique-achat-confirmer')).toBeDisabled();
    await page.keyboard.press('Escape');
    await expect(sheet(page)).toBeHidden();
  }

  await page.context().setOffline(true);
  await action(page, 'klash_sticker-de').tap();
  await expect(page.getByTestId('boutique-achat-raison')).toHaveText(/Il faut une connexion/);
  await page.context().setOffline(false);
  await expect(page.getByTestId('boutique-achat-confirmer')).toBeEnabled();
});
