import type { Locator, Page } from '@playwright/test';
import { hashPassword } from '../sandbox/auth/passwords.ts';
import { DAY } from '../sandbox/base/clock.ts';
import { purse } from '../sandbox/base/ledger.ts';
import type { World } from '../sandbox/base/world.ts';
import { publishRelease } from '../sandbox/release/release.ts';
import { leftOver } from './leftOver.ts';
import { openRoute } from './openRoute.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

/** A sheet takes no press in its first moment, so the tap is repeated until it has had its effect. */
const tapUntil = (button: Locator, effect: Locator) =>
  expect(async () => {
    if (!(await effect.isVisible())) await button.tap({ timeout: 3000 });
    await expect(effect).toBeVisible({ timeout: 1500 });
  }).toPass();

async function typeAmount(page: Page, zuv: number) {
  await tapUntil(page.getByTestId('reglette-saisir'), page.getByTestId('reglette-champ'));
  await page.getByTestId('reglette-champ').fill(String(zuv));
  await page.getByTestId('reglette-ok').tap();
}

function untouchedEvent(world: World, memberId: string) {
  const event = world.events.find(
    ({ id, status, outcomes, bettingClosesAt }) =>
      status === 'OPEN' &&
      outcomes.length === 2 &&
      bettingClosesAt > Date.now() + DAY &&
      world.market.betsOn(id).every((bet) => bet.memberId !== memberId),
  );
  if (!event) throw new Error('The sandbox has no such event.');
  return event;
}

test('a limit stops a klash, a pause stops a bet, and each says why', async ({ page, sandbox }) => {
  const { world } = sandbox;
  const { id } = await startSignedIn(page, { server: sandbox.url });
  const event = untouchedEvent(world, id);
  const had = world.ledger.balance(purse(id));
  await page.goto('/');
  await openRoute(page, 'JeuResponsableScreen');
  await page.getByTestId('limite-maxBetAmount-modifier').tap();
  await tapUntil(
    page.getByTestId('limite-rapide-1000'),
    page.locator('[data-testid=limite-reglette][aria-valuenow="1000"]'),
  );
  await page.getByTestId('limite-enregistrer').tap();
  await expect(page.getByTestId('limite-maxBetAmount')).toContainText(/1\s000\s?ZUV/);

  await page.goto(`/event/${event.id}`);
  await page.getByTestId('event-detail-onglets').getByRole('tab', { name: /^Mur/ }).tap();
  await page.getByTestId('event-detail-poser-klash').tap();
  await typeAmount(page, 2000);
  await page.getByTestId('wall-create-sheet').getByTestId('bulle-A').tap();
  await page.getByRole('button', { name: 'Poser 2 000 ZUV' }).tap();
  await expect(page.getByText('Cette mise dépasse ta limite.')).toBeVisible();

  await page.goto(`/event/${event.id}`);
  await openRoute(page, 'JeuResponsableScreen');
  await page.getByTestId('pause-HOURS_24').tap();
  await tapUntil(page.getByRole('button', { name: 'Commencer' }), page.getByTestId('jeu-responsable-etat'));
  await page.getByTestId('jeu-responsable-screen').getByRole('button', { name: 'Retour' }).tap();
  await page.getByTestId('event-detail-parier').tap();
  await typeAmount(page, 1000);
  await page.getByTestId('feuille-contenu').getByTestId('bulle-A').tap();
  await page.getByTestId('betting-submit-button').tap();
  await tapUntil(
    page.getByRole('button', { name: /^(Confirmer|Miser)/ }).last(),
    page.getByText(/pause jusqu'au/i).last(),
  );
  expect(world.ledger.balance(purse(id))).toBe(had);
});

test('an account goes once its bets are over, and the phone is as after a sign-out', async ({ page, sandbox }) => {
  const { world } = sandbox;
  const awa = world.findMember('awa');
  if (!awa) throw new Error('The sandbox has no such member.');
  const member = { email: awa.email, password: 'Partir2000' };
  awa.password = hashPassword(member.password);
  await startSignedIn(page, { server: sandbox.url, member });
  await page.goto('/');
  await openRoute(page, 'CompteScreen');
  await page.getByTestId('settings-item-delete-account').tap();
  await expect(page.getByTestId('suppression-blocages')).toContainText('paris en jeu');

  for (const event of world.events) if (!event.resolvedAt) world.market.settle(event, null);
  await tapUntil(page.getByTestId('suppression-reverifier'), page.getByTestId('suppression-motifs'));
  await page.getByTestId('suppression-motif-not_using').tap();
  await page.getByTestId('suppression-continuer').tap();
  await page.getByTestId('suppression-mot-de-passe').fill('Rester2000');
  await page.getByTestId('suppression-confirmer').tap();
  await expect(page.getByTestId('suppression-message')).toContainText('pas le bon mot de passe');
  await page.getByTestId('suppression-preuve-code').tap();
  await expect(page.getByTestId('suppression-preuve')).toContainText('a•a@');
  await page.getByTestId('suppression-saisie-code').fill(world.mailbox.latestCode(member.email) ?? '');
  await page.getByTestId('suppression-confirmer').tap();

  await expect(page.getByTestId('login-screen')).toBeVisible();
  await expect(page.getByText('Ton compte est supprimé.')).toBeVisible();
  await expect(page.getByText('Session expirée')).toBeHidden();
  expect(world.findMember(member.email)).toBeUndefined();
  expect(await leftOver(page)).toEqual([]);
  sandbox.audit();
});

test('an update is offered, postponed, and then required', async ({ page, context, sandbox }) => {
  await context.route('**/*.apk', (route) => route.fulfill({ body: '' }));
  publishRelease(sandbox.world, 'offered');
  await page.goto('/');
  const isPostponed = () => page.evaluate(() => 'miseAJour.reportee' in localStorage);
  await expect(async () => {
    await page.getByTestId('mise-a-jour-plus-tard').tap();
    expect(await isPostponed()).toBe(true);
  }).toPass();

  publishRelease(sandbox.world, 'required');
  await page.reload();
  const required = page.getByTestId('mise-a-jour-obligatoire');
  await expect(required).toContainText('9.0.0');
  await page.keyboard.press('Escape');
  const asked = context.waitForEvent('request', (request) => request.url().endsWith('/zebrolan.apk'));
  await required.getByRole('button').tap();
  await asked;
  await expect(required).toContainText('Ton navigateur télécharge');
});
