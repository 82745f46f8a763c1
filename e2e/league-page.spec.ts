import type { Page } from '@playwright/test';
import { purse } from '../sandbox/base/ledger.ts';
import { seatOf } from '../sandbox/leagues/league.ts';
import { tell } from '../sandbox/leagues/leagueActs.ts';
import { eventsOpenTo } from '../sandbox/leagues/leagueBets.ts';
import { found, idOf, leagueNamed } from './leagues.ts';
import { openRoute } from './openRoute.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

test.beforeEach(async ({ page, sandbox }) => {
  await startSignedIn(page, { server: sandbox.url });
});

const shown = (page: Page, id: string | RegExp) => page.getByTestId(id).filter({ visible: true });
const tap = (page: Page, id: string | RegExp) => shown(page, id).first().tap();
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().tap();

test('a league bet keeps to the bounds, tells a refusal, and is taken once after a lost answer', async ({
  page,
  sandbox,
}) => {
  const { world, mishaps } = sandbox;
  const league = leagueNamed(world, 'Ciné-club');
  const me = idOf(world, 'noor');
  const mine = () => league.bets.filter(({ memberId }) => memberId === me);
  const event = found(eventsOpenTo(world, league).find(({ id }) => !mine().some(({ eventId }) => eventId === id)));
  const before = { balance: world.ledger.balance(purse(me)), bets: mine().length };

  await page.goto(`/group/${league.id}`);
  await tap(page, 'ligue-rechercher');
  await shown(page, 'ligue-recherche-evenement').fill(` ${event.title.toUpperCase()} `);
  await expect(shown(page, /^ligue-evenement-/)).toHaveCount(1);
  await tap(page, `ligue-evenement-${event.id}`);
  await expect(shown(page, 'ligue-pari')).toContainText(/la mise va de 2\s000\sZUV à 20\s000\sZUV/);
  await tap(page, 'bulle-B');

  mishaps.next('refusal', { route: 'POST /bets/cascade', code: 'group_bet_min_members' });
  await tap(page, 'ligue-pari-confirmer');
  await expect(page.getByText('pas encore assez de membres')).toBeVisible();
  await press(page, 'OK');

  mishaps.next('failure', { route: 'POST /bets/cascade', afterwards: true, times: 9 });
  await tap(page, 'ligue-pari-confirmer');
  await expect(shown(page, 'ligue-pari-sans-reponse')).toBeVisible({ timeout: 15_000 });
  mishaps.clear();
  await press(page, 'OK');
  await tap(page, 'ligue-pari-confirmer');
  await expect(page.getByText(/Ta mise de 2\s000\sZUV est en jeu/)).toBeVisible();
  await expect(shown(page, 'ligue-pari')).toHaveCount(0);
  await press(page, 'OK');

  await expect(shown(page, `ligue-evenement-${event.id}`)).toContainText('Toi');
  expect(mine().slice(before.bets)).toMatchObject([{ issue: 'B', amount: 200_000 }]);
  expect(world.ledger.balance(purse(me))).toBe(before.balance - 200_000);
});

test('what a league hides shows neither in its live activity nor in its race', async ({ page, sandbox }) => {
  const { world } = sandbox;
  const office = leagueNamed(world, 'Bureau 4B');
  await page.goto(`/group/${office.id}`);
  await tap(page, 'ligue-onglet-activite');
  await expect(shown(page, /^activite-mouvement-/).first()).toBeVisible();
  const told = { eventTitle: 'La pause', issueLabel: 'Oui', userId: 'u', username: 'fatou_s', amount: 777_700 };
  await expect(async () => {
    tell(world, office, 'group:bet_placed', () => told);
    await expect(shown(page, /^activite-mouvement-ws-/).first()).toContainText('Un membre a parié sur', {
      timeout: 1000,
    });
  }).toPass();
  expect(await shown(page, 'ligue-ecran').innerHTML()).not.toMatch(/fatou_s|7(\s|&\w+;)777/);
  await tap(page, 'ligue-onglet-classement');
  await expect(page.getByText('le classement est réservé')).toBeVisible();
  await expect(shown(page, /^ligue-coureur-/)).toHaveCount(0);
  await expect(shown(page, 'ligue-inviter')).toHaveCount(0);

  await openRoute(page, 'GroupDetailScreen', { groupId: leagueNamed(world, 'Les Astronomes').id });
  await expect(shown(page, 'ligue-banniere')).toContainText('Les Astronomes');
  await tap(page, 'ligue-onglet-classement');
  await expect(shown(page, 'ligue-legende')).toBeVisible();
  await expect(
    shown(page, /^ligue-coureur-/)
      .filter({ hasNotText: 'Toi' })
      .nth(3),
  ).toHaveCount(0);
});

test('the owner promotes a member, removes another and invites a friend', async ({ page, sandbox }) => {
  const { world } = sandbox;
  const league = leagueNamed(world, 'Les Lions du dimanche');
  const [awa, jade, youri] = [idOf(world, 'awa'), idOf(world, 'jade'), idOf(world, 'youri')];
  await page.goto(`/group/${league.id}`);
  await tap(page, 'ligue-onglet-membres');
  await tap(page, `ligue-membre-${awa}`);
  await tap(page, 'membre-action-promouvoir');
  await expect(shown(page, `ligue-membre-${awa}`)).toContainText('Admin');
  await tap(page, `ligue-membre-${jade}`);
  await tap(page, 'membre-action-exclure');
  await press(page, 'Exclure');
  await expect(shown(page, `ligue-membre-${jade}`)).toHaveCount(0);
  await expect(shown(page, 'ligue-banniere')).toContainText('11 membres');

  // The page may have been scrolled to reach a member, and its head would lie over the button.
  await shown(page, 'ligue-banniere').evaluate((banner) => banner.scrollIntoView({ block: 'center' }));
  await tap(page, 'ligue-inviter');
  await tap(page, `inviter-ami-${youri}`);
  await tap(page, 'inviter-envoyer');
  await expect(page.getByText('Invitation envoyée à youri')).toBeVisible();
  await expect(shown(page, 'ligue-inviter-amis')).toHaveCount(0);
  expect(league.invitations).toMatchObject([{ toId: youri }]);
});

test('a member gets in by invitation and by code, and is told why when they cannot', async ({ page, sandbox }) => {
  const { world, mishaps } = sandbox;
  await page.goto('/join/COMPLET26');
  await expect(page.getByText('Cette ligue est complète')).toBeVisible();
  await expect(shown(page, 'rejoindre-confirmer')).toBeDisabled();
  await shown(page, 'rejoindre-code').fill('PERDU');
  await expect(page.getByText('Ce code est inconnu')).toBeVisible();
  await shown(page, 'rejoindre-code').fill('CERCLE26');
  await tap(page, 'rejoindre-confirmer');
  await expect(shown(page, 'rejoindre-mention')).toContainText('Le Cercle');
  await shown(page, 'rejoindre-code').fill('GOURMET26');
  await tap(page, 'rejoindre-confirmer');
  await expect(shown(page, 'ligue-banniere')).toContainText('Les Gourmets');

  await openRoute(page, 'GroupInvitationsScreen');
  mishaps.next('refusal', { route: '/respond' });
  await tap(page, /^invitation-refuser-/);
  await press(page, 'Refuser');
  await expect(page.getByText('Réponse non envoyée')).toBeVisible();
  await press(page, 'OK');
  await tap(page, /^invitation-accepter-/);
  await expect(shown(page, 'ligue-banniere').last()).toContainText('Peloton');
  await expect(page.getByTestId('ligue-invitations')).toHaveCount(0);
  expect(seatOf(leagueNamed(world, 'Peloton'), idOf(world, 'noor'))).toBeDefined();
});
