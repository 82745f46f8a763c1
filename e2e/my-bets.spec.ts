import type { Page } from '@playwright/test';
import { isAccessible } from './isAccessible.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

test.beforeEach(async ({ page, sandbox }) => {
  await startSignedIn(page, { server: sandbox.url });
});

const NOWHERE = '/bet/00000000-0000-4000-8000-000000000000';

/** A link to a bet that isn't there leads to the list. */
async function openMyBets(page: Page) {
  await page.goto(NOWHERE);
  await page.getByRole('button', { name: 'Voir mes paris' }).tap();
}

const segment = (page: Page, name: string) => page.getByTestId(`mes-paris-segment-${name}`);
const card = (page: Page, title: string) => page.getByRole('button', { name: new RegExp(`^${title}`) });

test('a waiting bet meets somebody, and moves while one looks', async ({ page, sandbox }) => {
  await openMyBets(page);
  await isAccessible(page);
  await segment(page, 'attente').tap();
  await expect(card(page, 'Un premier film')).toContainText("Personne pour l'instant");

  const { world, io } = sandbox;
  await expect.poll(() => io.sockets.sockets.size).toBe(1);
  const event = world.events.find(({ title }) => title.startsWith('Un premier film'));
  const bets = world.market.betsOn(event?.id ?? '');
  const mine = bets.find(({ memberId }) => memberId === world.findMember('noor')?.id);
  const opponent = world.members.find(({ id, blocked }) => !blocked && !bets.some(({ memberId }) => memberId === id));
  if (!event || !mine || !opponent) throw new Error('Nobody to bet against.');
  // Others have waited longer.
  while (mine.waiting) world.market.place(opponent, event, { issue: 'B', amount: 100_000 });
  await expect(card(page, 'Un premier film')).toHaveCount(0);
  await segment(page, 'actifs').tap();
  await expect(card(page, 'Un premier film')).toContainText(opponent.username);
});

test('a bet is followed, then taken back: the money returns and the list knows', async ({ page }) => {
  await openMyBets(page);
  await expect(page.getByTestId('mes-paris-en-jeu')).toHaveText(/12.500/);
  await segment(page, 'attente').tap();
  await card(page, 'Un premier film').tap();
  await expect(page.getByTestId('detail-pari-progression')).toContainText('Attend un adversaire');
  await isAccessible(page);
  await page.getByTestId('detail-pari-annuler').tap();
  await page.getByTestId('pari-annuler-confirmer').tap();
  await expect(page.getByTestId('detail-pari-progression')).toContainText('Pari annulé');
  await expect(page.getByTestId('detail-pari-annuler')).toHaveCount(0);
  await page.getByTestId('entete-v2-retour').last().tap();
  await expect(page.getByTestId('mes-paris-en-jeu')).toHaveText(/11.500/);
  await expect(card(page, 'Un premier film')).toHaveCount(0);
});

test('filters, an order and a word narrow the list, and are taken away again', async ({ page }) => {
  await openMyBets(page);
  await page.getByTestId('mes-paris-filtres').tap();
  await page.getByRole('radio', { name: 'Gagnés' }).tap();
  await page.getByTestId('filtres-appliquer').tap();
  await expect(segment(page, 'tous')).toHaveText('Tous 4');
  await page.getByTestId('mes-paris-trier').tap();
  await page.getByTestId('tri-amount').tap();
  await expect(page.getByTestId('my-bets-card')).toContainText('Kaltès ou Sorvane');
  await page.getByTestId('mes-paris-loupe').tap();
  await page.keyboard.type('licorne');
  await expect(page.getByText('Aucun pari trouvé')).toBeVisible();
  await page.getByTestId('mes-paris-recherche-effacer').tap();
  await segment(page, 'attente').tap();
  await page.getByRole('button', { name: 'Effacer les filtres' }).tap();
  await expect(card(page, 'Un premier film')).toBeVisible();
});

test('a lost result is questioned from the list, once', async ({ page }) => {
  await openMyBets(page);
  await segment(page, 'finis').tap();
  await page.getByRole('button', { name: 'Contester le résultat' }).tap();
  await page.getByTestId('contestation-motif').fill('Le score affiché au stade était de deux partout.');
  await page.getByTestId('contestation-envoyer').tap();
  await expect(page.getByTestId('contestation-envoyer')).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Contester le résultat' })).toHaveCount(0);
});

test('without an answer nothing is called empty, and a second try brings the bets', async ({ page }) => {
  const lists = '**/api/v1/bets?*';
  await page.route(lists, (route) => route.fulfill({ status: 500, json: {} }));
  await openMyBets(page);
  await expect(page.getByText('Tes paris ne se chargent pas')).toBeVisible({ timeout: 15_000 });
  await page.unroute(lists);
  await page.getByRole('button', { name: 'Réessayer' }).tap();
  await expect(page.getByTestId('my-bets-card')).toBeVisible();
});
