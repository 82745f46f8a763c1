import type { Locator, Page } from '@playwright/test';
import { hashPassword } from '../sandbox/auth/passwords.ts';
import { DAY } from '../sandbox/base/clock.ts';
import { purse } from '../sandbox/base/ledger.ts';
import type { Sandbox } from '../sandbox/startSandbox.ts';
import { wallIn } from '../sandbox/wall/klashs.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

function scene({ world }: Sandbox) {
  const [noor, awa] = [world.findMember('noor'), world.findMember('awa')];
  const event = world.events.find(
    ({ id, status, outcomes, bettingClosesAt }) =>
      status === 'OPEN' &&
      outcomes.map(({ label }) => label).join() === 'Oui,Non' &&
      bettingClosesAt > Date.now() + DAY &&
      world.market.betsOn(id).every(({ memberId }) => memberId !== noor?.id && memberId !== awa?.id),
  );
  if (!noor || !awa || !event) throw new Error('The sandbox has no such members or event.');
  return { noor, awa, event, zuvOf: ({ id }: { id: string }) => world.ledger.balance(purse(id)) / 100 };
}

async function openWall(page: Page, eventId: string) {
  await page.goto(`/event/${eventId}`);
  await page.getByTestId('event-detail-onglets').getByRole('tab', { name: /^Mur/ }).tap();
}

/** A sheet takes no press in its first moment, so the first tap is repeated until it has had its effect. */
const tapUntil = (button: Locator, effect: Locator) =>
  expect(async () => {
    if (!(await effect.isVisible())) await button.tap({ timeout: 3000 });
    await expect(effect).toBeVisible({ timeout: 700 });
  }).toPass();

/** The field stays open. */
async function fillAmount(page: Page, zuv: number) {
  await tapUntil(page.getByTestId('reglette-saisir'), page.getByTestId('reglette-champ'));
  await page.getByTestId('reglette-champ').fill(String(zuv));
}

async function typeAmount(page: Page, zuv: number) {
  await fillAmount(page, zuv);
  await page.getByTestId('reglette-ok').tap();
}

const closeReceipt = (page: Page) =>
  expect(async () => {
    if (await page.getByTestId('releve-recu').isVisible())
      await page.getByTestId('releve-fermer').tap({ timeout: 1000 });
    await expect(page.getByTestId('releve-recu')).toBeHidden({ timeout: 1500 });
  }).toPass();

const figure = (zuv: number) => Math.floor(zuv).toLocaleString('fr-FR');
/** As a card's text: the layout sets the figure apart, not a blank. */
const takenOf = (taken: number, zuv: number) => `${figure(taken)}relevés sur ${figure(zuv)}`;

test('a klash from post to payout', async ({ page: poster, browser, sandbox }) => {
  test.slow();
  const { noor, awa, event, zuvOf } = scene(sandbox);
  const [noorHad, awaHad] = [zuvOf(noor), zuvOf(awa)];
  awa.password = hashPassword('Relever3000');
  const taker = await (await browser.newContext()).newPage();
  await startSignedIn(poster, { server: sandbox.url });
  await startSignedIn(taker, { server: sandbox.url, member: { email: awa.email, password: 'Relever3000' } });

  await openWall(poster, event.id);
  await poster.getByTestId('event-detail-poser-klash').tap();
  await poster.getByTestId('wall-create-sheet').getByTestId('bulle-A').tap();
  await typeAmount(poster, 5000);
  await poster.getByTestId('wall-create-pique').fill('À toi de jouer, Awa');
  await poster.getByRole('button', { name: 'Poser 5 000 ZUV' }).tap();
  await poster
    .getByRole('link', { name: /Toi, sur Oui/ })
    .getByText('À toi de jouer, Awa')
    .tap();
  await expect(poster.getByLabel(/^Reste à relever/)).toContainText('5 000');

  await openWall(taker, event.id);
  const card = taker.getByRole('link', { name: /noor, sur Oui/ });
  let taken = 0;
  for (const zuv of [1200, 1800]) {
    await card.getByRole('button', { name: 'Relever' }).tap();
    await expect(taker.getByText(`Solde ${figure(awaHad - taken)} ZUV`)).toBeVisible();
    await typeAmount(taker, zuv);
    await taker.getByRole('button', { name: `Relever pour ${figure(zuv)} ZUV` }).tap();
    await expect(taker.getByTestId('releve-recu')).toContainText(
      `Tu as misé ${figure(zuv)} ZUV sur « Non », face à noor.`,
    );
    taken += zuv;
    await expect(poster.getByLabel(/^Reste à relever/)).toContainText(figure(5000 - taken));
    await closeReceipt(taker);
    await expect(card).toContainText(takenOf(taken, 5000));
  }
  await expect(poster.getByTestId('klash-releves')).toContainText('2 prises · 3 000 ZUV');

  await poster.getByTestId('klash-detail-menu').tap();
  await poster.getByTestId('ton-klash-annuler').tap();
  await expect(poster.getByText('2 000 ZUV te reviennent, 3 000 ZUV restent en jeu.')).toBeVisible();
  await poster.getByRole('button', { name: 'Retirer', exact: true }).tap();
  await expect(poster.getByTestId('klash-detail-fin')).toContainText('Ce klash a été retiré');
  expect([zuvOf(noor), zuvOf(awa)]).toEqual([noorHad - 3000, awaHad - 3000]);

  const { market } = sandbox.world;
  market.startPoolPhase(event);
  market.endPoolPhase(event);
  market.settle(event, 'B');
  await taker.getByTestId('victoire-continuer').tap();
  await expect(card.getByRole('button', { name: 'Relever' })).toBeHidden();
  await expect(poster.getByTestId('klash-releves')).not.toContainText('ZUV');
  await taker.getByTestId('event-detail-onglets').getByRole('tab').first().tap();
  await expect(taker.getByText(/\+2\s700/).first()).toBeVisible();
  expect([zuvOf(noor), zuvOf(awa)]).toEqual([noorHad - 3000, awaHad + 2700]);
  sandbox.audit();
  await taker.context().close();
});

test('a link opens an anonymous klash, which is reported without naming anybody', async ({ page, sandbox }) => {
  const { awa, event } = scene(sandbox);
  const klash = wallIn(sandbox.world).post(awa, event, { issue: 'A', amount: 300_000, isAnonymous: true });
  await startSignedIn(page, { server: sandbox.url });
  await page.goto(`/wall/${klash.id}`);
  await expect(page.getByText(/^Anonyme #/)).toBeVisible();
  await page.getByTestId('klash-detail-menu').tap();
  await page.getByTestId('ce-klash-signaler').tap();
  await page.getByRole('radio').first().tap();
  await expect(page.getByTestId('signalement-bloquer-aussi')).toBeHidden();
  await expect(page.getByText(/\bawa\b/).filter({ visible: true })).toHaveCount(0);
  const report = page.waitForResponse(/\/reports$/);
  await page.getByTestId('signalement-envoyer').tap();
  expect((await report).ok()).toBe(true);
  expect((await report).request().postDataJSON()).toMatchObject({ targetType: 'WALL_BET', targetId: klash.id });
});

test('from the feed, what is typed is taken and posted once, though answers are lost', async ({ page, sandbox }) => {
  const { noor, awa, event, zuvOf } = scene(sandbox);
  const had = zuvOf(noor);
  const wall = wallIn(sandbox.world);
  const hers = wall.post(awa, event, { issue: 'A', amount: 300_000 });
  await startSignedIn(page, { server: sandbox.url });
  await page.goto('/social');
  await page.getByTestId('fil-affichages').getByText('Klashs').tap();
  const card = page.getByTestId(`fil-wallbet-${hers.id}`);
  await card.getByRole('button', { name: 'Relever' }).tap();
  await fillAmount(page, 2000);
  sandbox.mishaps.next('failure', { route: '/accept', afterwards: true });
  await page.getByRole('button', { name: 'Relever pour 2 000 ZUV' }).tap();
  await expect(page.getByTestId('releve-note')).toContainText('2 000 ZUV est peut-être passée');
  await page.getByTestId('releve-cta').tap();
  await expect(page.getByTestId('releve-recu')).toContainText('Tu as misé 2 000 ZUV');
  await closeReceipt(page);
  await expect(card).toContainText(takenOf(2000, 3000));

  await page.getByTestId('social-nouveau').tap();
  await page.getByTestId('feed-action-klash').tap();
  await page.getByPlaceholder('Rechercher un événement').fill(event.title.slice(0, 20));
  await page.getByTestId('menu-evenements-rangee').filter({ hasText: event.title }).tap();
  await page.getByTestId('wall-create-sheet').getByTestId('bulle-B').tap();
  await fillAmount(page, 2500);
  sandbox.mishaps.next('failure', { route: 'POST /wall', afterwards: true });
  await page.getByRole('button', { name: 'Poser 2 500 ZUV' }).tap();
  await expect(page.getByText('Ton klash est peut-être posé')).toBeVisible();
  await page.getByTestId('wall-create-cta').tap();
  await expect(page.getByTestId('wall-create-sheet')).toBeHidden();
  await expect(page.getByTestId('menu-evenements')).toBeHidden();
  await expect(page.getByRole('link', { name: /Toi, sur Non/ })).toBeInViewport();
  expect(zuvOf(noor)).toBe(had - 4500);
  sandbox.audit();
});

test('a member whom a klash has put on both sides is shown both', async ({ page, sandbox }) => {
  const { noor, awa, event } = scene(sandbox);
  const { market } = sandbox.world;
  const wall = wallIn(sandbox.world);
  wall.take(awa, wall.post(noor, event, { issue: 'A', amount: 100_000 }), 100_000);
  wall.take(noor, wall.post(awa, event, { issue: 'A', amount: 400_000 }), 400_000);
  market.place(noor, event, { issue: 'A', amount: 100_000, acceptPool: 'NEVER' });
  await startSignedIn(page, { server: sandbox.url });
  await page.goto(`/event/${event.id}`);
  await expect(page.getByTestId('event-detail-ta-position')).toContainText(/sur «\sOui\s»\s*2\s000/);
  // Her public bet closes the other side, although the larger stake lies there.
  await expect(page.getByTestId('event-detail-miser-plus')).toContainText('Oui');

  market.startPoolPhase(event);
  market.endPoolPhase(event);
  market.settle(event, 'A');
  await expect(page.getByTestId('event-detail-gagne')).toContainText('tu as perdu 4 000 ZUV');
});
