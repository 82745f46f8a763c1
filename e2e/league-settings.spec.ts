import type { Page } from '@playwright/test';
import type { World } from '../sandbox/base/world.ts';
import { type League, seatOf } from '../sandbox/leagues/league.ts';
import { admit } from '../sandbox/leagues/leagueActs.ts';
import { leaguesIn } from '../sandbox/leagues/leagues.ts';
import { READY_MEMBERS } from '../sandbox/members/readyMembers.ts';
import { idOf, leagueNamed } from './leagues.ts';
import { openRoute } from './openRoute.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

test.beforeEach(async ({ page, sandbox }) => {
  await startSignedIn(page, { server: sandbox.url });
  await page.goto('/social');
});

const shown = (page: Page, id: string) => page.getByTestId(id).filter({ visible: true });
const answer = (page: Page, name: string) => page.getByRole('dialog').getByRole('button', { name, exact: true }).tap();
const roles = (world: World, league: League, ...names: string[]) =>
  names.map((name) => seatOf(league, idOf(world, name))?.role);

async function tap(page: Page, ...ids: string[]) {
  for (const id of ids) await shown(page, id).last().tap();
}

test('a league is founded, given its rules, handed on, left and deleted', async ({ page, browser, sandbox }) => {
  test.slow();
  const { world } = sandbox;
  await openRoute(page, 'CreateGroupScreen');
  await expect(shown(page, 'ligue-nom')).toBeFocused();
  await page.keyboard.type('Les Nocturnes');
  const chooser = page.waitForEvent('filechooser');
  await tap(page, 'ligue-banniere');
  await (await chooser).setFiles('assets/brand/icon.png');
  await expect(shown(page, 'ligue-banniere-retirer')).toBeVisible();
  await tap(page, 'ligue-emoji-🔥', 'ligue-taille-10', 'ligue-creer');
  await expect(page.getByTestId('ligue-creation')).toHaveCount(0);
  const league = leagueNamed(world, 'Les Nocturnes');
  await expect.poll(() => [league.settings.emoji, Boolean(league.cover)]).toEqual(['🔥', true]);

  await openRoute(page, 'GroupSettingsScreen', { groupId: league.id });
  await expect(shown(page, 'reglages-voile')).toBeVisible();
  await tap(page, 'reglages-modifier', 'ligue-regle-mise-max', 'reglette-saisir');
  await shown(page, 'reglette-champ').fill('5000');
  await tap(page, 'ligue-mise-valider', 'ligue-regle-categories', 'ligue-categorie-CRYPTO');
  // A sheet that is dismissed forgets its choice.
  await page.keyboard.press('Escape');
  await tap(page, 'ligue-regle-categories', 'ligue-categorie-SPORT', 'ligue-categories-valider');
  await tap(page, 'ligue-regle-visibilite', 'ligue-visibilite-ANONYMOUS', 'ligue-visibilite-valider');
  await tap(page, 'ligue-regle-classement', 'ligue-droit-classement-HIDDEN', 'ligue-droit-classement-valider');
  await tap(page, 'gestion-ligue-retour');
  await answer(page, 'Annuler');
  await tap(page, 'ligue-enregistrer');
  await expect(shown(page, 'reglages-regle-mise-max')).toContainText(/5\s000\sZUV/);
  expect(league.settings).toMatchObject({
    maxMembers: 10,
    minBetAmount: null,
    maxBetAmount: 500_000,
    allowedThematics: ['SPORT'],
    betVisibility: 'ANONYMOUS',
    leaderboardVisibility: 'HIDDEN',
  });

  const [malo, awa, noor] = ['malo', 'awa', 'noor'].map((name) => `ligue-membre-${idOf(world, name)}`) as [
    string,
    string,
    string,
  ];
  for (const name of ['malo', 'awa']) admit(world, league, idOf(world, name));
  await tap(page, malo, 'membre-action-promouvoir');
  await expect(shown(page, malo)).toContainText('Admin');
  await tap(page, awa, 'membre-action-exclure');
  await answer(page, 'Exclure');
  await expect(shown(page, awa)).toHaveCount(0);
  await tap(page, malo, 'membre-action-transferer');
  await answer(page, 'Céder');
  await expect(shown(page, 'reglages-signaler')).toBeVisible();
  expect(roles(world, league, 'noor', 'malo', 'awa')).toEqual(['ADMIN', 'OWNER', undefined]);

  const friend = await (await browser.newContext()).newPage();
  await startSignedIn(friend, { server: sandbox.url, member: READY_MEMBERS.friend });
  await friend.goto('/social');
  await openRoute(friend, 'GroupSettingsScreen', { groupId: league.id });
  await expect(shown(friend, noor)).toBeVisible();
  await tap(page, 'reglages-quitter');
  await answer(page, 'Quitter');
  await expect(page.getByTestId('ligue-reglages')).toHaveCount(0);
  await expect(shown(friend, noor)).toHaveCount(0);

  await tap(friend, 'reglages-quitter');
  await expect(friend.getByText('Personne à qui la confier')).toBeVisible();
  await friend.keyboard.press('Escape');
  await tap(friend, 'reglages-supprimer');
  await answer(friend, 'Supprimer');
  await expect(friend.getByTestId('ligue-reglages')).toHaveCount(0);
  expect(leaguesIn(world).all.has(league)).toBe(false);
  await friend.context().close();
});

test('an owner tunes the league, hands it over, and stays for their open bets', async ({ page, sandbox }) => {
  const { world } = sandbox;
  const league = leagueNamed(world, 'Les Lions du dimanche');
  const seat = seatOf(league, idOf(world, 'noor'));
  await openRoute(page, 'GroupSettingsScreen', { groupId: league.id });
  await tap(page, 'reglages-fond', 'ligue-fond-waves', 'reglages-notif-bets', 'reglages-sourdine');
  await expect
    .poll(() => [league.settings.chatWallpaper, seat?.alerts.bets, Boolean(seat?.mutedAt)])
    .toEqual(['waves', false, true]);

  const refusal = { status: 409, json: { error: 'group_leave_open_bets', openBets: 2 } };
  await page.route('**/leave', (route) => route.fulfill(refusal), { times: 1 });
  await tap(page, 'reglages-quitter');
  await page
    .getByRole('dialog')
    .getByTestId(`ligue-membre-${idOf(world, 'awa')}`)
    .tap();
  await answer(page, 'Confier');
  await expect(page.getByText(/awa en est maintenant propriétaire\. Tu as 2 paris en jeu/)).toBeVisible();
  expect(roles(world, league, 'noor', 'awa')).toEqual(['ADMIN', 'OWNER']);
  await answer(page, 'OK');

  for (const told of ['Ligue signalée', 'Tu as déjà signalé cette ligue.']) {
    await tap(page, 'reglages-signaler');
    await answer(page, 'Signaler');
    await expect(page.getByText(told).first()).toBeVisible();
  }
});
