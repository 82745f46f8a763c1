import type { Page } from '@playwright/test';
import { rankingPage } from '../sandbox/predictions/ranking.ts';
import { pastIn } from '../sandbox/predictions/standing.ts';
import { openRoute } from './openRoute.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

test.beforeEach(async ({ page, sandbox }) => {
  await startSignedIn(page, { server: sandbox.url });
});

const CARD = 'pronostics-a-pronostiquer-';
const figureOf = async (page: Page, id: string) => Number.parseInt(await page.getByTestId(id).innerText(), 10);

/** Predicts the first side of an offered event; answers the event's id once its card has left. */
async function predict(page: Page) {
  const card = page.locator(`[data-testid^=${CARD}]:has([data-testid^=pronostics-issue-])`).first();
  const id = ((await card.getAttribute('data-testid')) ?? '').slice(CARD.length);
  await page.getByTestId(`pronostics-issue-${id}-A`).tap();
  await expect(page.getByTestId(CARD + id)).toHaveCount(0);
  return id;
}

test('a prediction that comes true raises the score and the place', async ({ page, sandbox: { world } }) => {
  // The member stands ten points behind the one ahead.
  const me = world.findMember('noor');
  const past = pastIn(world).points.get(me);
  const asked = { period: 'season', amongFriends: false, limit: 1, offset: 0, english: false } as const;
  if (me && past) past.season += (rankingPage(world, me, asked).me.pointsToPassAbove ?? 0) - 10;

  await page.goto('/classement');
  const score = await figureOf(page, 'classement-mon-score');
  const rank = await figureOf(page, 'classement-mon-rang');
  await openRoute(page, 'PredictionHistory');
  const points = await figureOf(page, 'pronostics-points');

  const first = await predict(page);
  await expect(page.getByText(/Pronostic envoyé.*pensent comme toi/)).toBeVisible();
  await expect(page.getByTestId('pronostics-points')).toHaveText(`${points + 5} points`);
  const event = world.events.find(({ id }) => id === first);
  if (event) world.market.settle(event, 'A');
  await expect(page.getByTestId('pronostics-points')).toHaveText(`${points + 25} points`);
  await page.getByTestId('pronostics-filtre-justes').tap();
  await expect(
    page.locator('[data-testid^=pronostics-historique-]', { hasText: event?.title.slice(0, 15) }),
  ).toContainText('Juste');

  await page.getByTestId('entete-v2-retour').tap();
  await expect(page.getByTestId('classement-mon-score')).toHaveText(String(score + 25));
  expect(await figureOf(page, 'classement-mon-rang')).toBeLessThan(rank);
});

test('the ranking fails, comes back, unfolds and pages on after a failed page', async ({ page, sandbox }) => {
  const route = '/predictions/leaderboard';
  await page.route(`**${route}/**`, (request) => request.fulfill({ status: 400, json: {} }));
  await page.goto('/predictions');
  await expect(page.getByTestId('classement-panne')).toBeVisible();
  await page.unrouteAll();
  await page.getByTestId('classement-panne').getByRole('button').tap();
  await expect(page.getByTestId('classement-ma-position')).toContainText('depuis le début');

  await page.getByTestId('classement-voir-tout').tap();
  sandbox.mishaps.next('refusal', { route, times: 2 });
  const down = () =>
    page.getByTestId('classement-liste').evaluate((list) => {
      for (const box of [list, ...list.children]) box.scrollBy(0, 900);
    });
  const scrollTo = (id: string) =>
    expect(async () => {
      await down();
      await expect(page.getByTestId(id)).toBeAttached({ timeout: 100 });
    }).toPass({ intervals: [50] });
  await scrollTo('classement-suite-reessayer');
  await page.getByTestId('classement-suite-reessayer').tap();
  await scrollTo('classement-ligne-60');

  await page.getByRole('tab', { name: 'Saison' }).tap();
  await expect(page.getByTestId('classement-saison')).toBeInViewport();
  await expect(page.getByTestId('classement-top10-rang')).toBeVisible();
  await page.getByRole('radio', { name: 'Amis' }).tap();
  await expect(page.getByTestId('classement-recompense')).toBeVisible();
  await expect(page.getByTestId('classement-top10-rang')).toHaveCount(0);
});

test('the tier sheet leads to all tiers, whose questions open one at a time', async ({ page }) => {
  await page.goto('/prediction-history');
  await page.getByTestId('pronostics-dou-vient').tap();
  await page.getByTestId('feuille-palier-voir-tout').tap();
  await expect(page.getByTestId('palier-5')).toContainText('Toi');
  await page.getByTestId('faq-stuck').tap();
  await page.getByTestId('faq-exactScore').tap();
  await expect(page.getByTestId('faq-exactScore')).toContainText('Ta précision');
  await expect(page.getByTestId('faq-stuck')).not.toContainText('résolu');
});
