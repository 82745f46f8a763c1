import type { Page } from '@playwright/test';
import type { Bet, SandboxEvent } from '../sandbox/base/types.ts';
import { READY_MEMBERS } from '../sandbox/members/readyMembers.ts';
import type { Sandbox } from '../sandbox/startSandbox.ts';
import { openRoute } from './openRoute.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

// A bet goes down each of its ways, and what sheet, event page, list and detail say is held against the ledger.

test.use({ contextOptions: { reducedMotion: 'reduce' } });

test.beforeEach(async ({ page, sandbox }) => {
  await startSignedIn(page, { server: sandbox.url });
});

const STAKE = 300_000;

/** An amount in hundredths as the app writes it. */
const zuv = (amount: number) => `${Math.trunc(amount / 100).toLocaleString('fr-FR')} ZUV`.replace(/\s/g, ' ');

/** An event without any bet, and the hands of the other members. */
function setTable({ world }: Sandbox, sides: 'two' | 'many') {
  const { market, ledger } = world;
  const me = world.findMember(READY_MEMBERS.ready.email)?.id ?? '';
  const model = world.events.find(
    ({ status, outcomes, bettingClosesAt }) =>
      status === 'OPEN' &&
      bettingClosesAt > Date.now() + 86_400_000 &&
      (sides === 'many' ? outcomes.length > 2 : outcomes.map(({ label }) => label).join() === 'Oui,Non'),
  );
  if (!model) throw new Error('The sandbox has no such event.');
  const event = { ...model, id: '00000000-0000-4000-8000-00000000e001', title: 'La table vide' };
  world.events.push(event);
  const others = world.members.filter(
    ({ id, blocked }) => id !== me && !blocked && ledger.balance(`member:${id}`) > 2e6,
  );
  return {
    event,
    market,
    otherBets: (issue: string, amount: number) => {
      const member = others.pop();
      if (!member) throw new Error('Nobody is left to bet.');
      market.place(member, event, { issue, amount });
      return member.username;
    },
    mine: () => market.betsOf(me).find(({ eventId }) => eventId === event.id) as Bet,
    /** What the event has brought to the member's purse, or taken from it. */
    net: () =>
      ledger
        .ofMember(me)
        .filter(({ eventId }) => eventId === event.id)
        .reduce((sum, { to, amount }) => sum + (to === `member:${me}` ? amount : -amount), 0),
  };
}

async function review(page: Page, { id, outcomes }: SandboxEvent) {
  await page.goto(`/event/${id}`);
  await page.getByTestId('event-detail-parier').tap();
  await page.getByTestId(`bulle-${outcomes[0]?.code}`).tap();
  await page.getByTestId('reglette-saisir').tap();
  await page.getByRole('textbox').fill(String(STAKE / 100));
  await page.getByTestId('betting-submit-button').tap();
  await expect(page.getByRole('heading', { name: 'Vérifie ton pari' })).toBeVisible();
}

const sheet = (page: Page) => page.getByTestId('feuille-contenu');
const position = (page: Page) => page.getByTestId('event-detail-ta-position');
const card = (page: Page) => page.getByRole('button', { name: /^La table vide\. .*Ton camp/ });

async function confirm(page: Page, title: string) {
  await page.getByRole('button', { name: `Miser ${zuv(STAKE)}` }).tap();
  await expect(page.getByRole('heading', { name: title })).toBeVisible();
}

const close = (page: Page) =>
  sheet(page)
    .getByRole('button', { name: /^(Terminé|Fermer)$/ })
    .tap();

async function openList(page: Page, segment: string) {
  await openRoute(page, 'MyBets');
  await page.getByTestId(`mes-paris-segment-${segment}`).tap();
}

test('matched: the floor that was promised is what is paid', async ({ page, sandbox }) => {
  const { event, market, otherBets, net } = setTable(sandbox, 'two');
  const opponents = [otherBets('B', 100_000), otherBets('B', 200_000)];
  await review(page, event);
  await expect(page.getByLabel('Gain net avec un adversaire : au moins +2 700 ZUV')).toBeVisible();
  await expect(page.getByLabel('Commission (5 % du pot) : −300 ZUV')).toBeVisible();
  await confirm(page, 'Pari confirmé');
  await close(page);
  await expect(position(page)).toContainText('Pari public');

  market.settle(event, 'A');
  await page.getByTestId('victoire-continuer').tap();
  expect(zuv(net())).toBe('2 700 ZUV');
  await expect(page.getByTestId('event-detail-gagne')).toContainText(`+${zuv(net())}`);
  await openList(page, 'finis');
  await expect(card(page)).toContainText(`+${zuv(net())}`);
  await card(page).tap();
  await expect(page.getByTestId('detail-pari-resultat')).toHaveText(`+${zuv(net())}`);
  for (const text of [...opponents, 'Résultat : Oui']) {
    await expect(page.getByTestId('detail-pari-progression')).toContainText(text);
  }
});

test('the pool: no floor once the stake may be in it, and nothing is called returned', async ({ page, sandbox }) => {
  const { event, market, otherBets, mine, net } = setTable(sandbox, 'two');
  await review(page, event);
  await confirm(page, "En attente d'un adversaire");
  await close(page);
  market.startPoolPhase(event);
  await expect(position(page)).toContainText("3 000 ZUV sans adversaire pour l'instant");

  // Somebody on the other side whom nobody was set against.
  const stake = mine();
  Object.assign(event, { status: 'OPEN' });
  stake.waiting = 0;
  otherBets('B', 100_000);
  stake.waiting = STAKE;
  market.endPoolPhase(event);
  await expect(position(page)).toContainText('3 000 ZUV au pot commun');
  await expect(position(page)).not.toContainText(/au moins|rendus|2.700/);

  market.settle(event, 'A');
  await page.getByTestId('victoire-continuer').tap();
  expect(net()).toBeLessThan(100_000);
  await expect(page.getByTestId('event-detail-gagne')).toContainText(`+${zuv(net())}`);
  await openList(page, 'finis');
  await expect(card(page)).toContainText('Le pot commun');
  await card(page).tap();
  await expect(page.getByTestId('detail-pari-resultat')).toHaveText(`+${zuv(net())}`);
  await expect(page.getByTestId('detail-pari-progression')).toContainText('Entré au pot commun');
});

test('many outcomes: no gain is named before the group has formed', async ({ page, sandbox }) => {
  const { event, market, otherBets, mine, net } = setTable(sandbox, 'many');
  const [backed, other] = event.outcomes.map(({ code }) => code);
  await review(page, event);
  await expect(sheet(page)).not.toContainText('au moins');
  await confirm(page, "En attente d'un groupe");
  await close(page);
  await openList(page, 'tous');
  await expect(card(page)).toContainText('Gain —');

  while (mine().waiting) otherBets(other ?? '', 100_000);
  await expect(card(page)).toContainText(/Gain \+/);
  const announced = (await card(page).innerText()).match(/Gain\s\+(.*ZUV)/)?.[1]?.replace(/\s/g, ' ');
  market.settle(event, backed ?? '');
  expect(announced).toBe(zuv(net()));
});

test('cancelled: what was to come back comes back, and the opponent stays in the story', async ({ page, sandbox }) => {
  const { event, otherBets, net } = setTable(sandbox, 'two');
  const opponent = otherBets('B', 100_000);
  await review(page, event);
  await confirm(page, 'Pari pris en partie');
  await page.getByTestId('pari-annuler-ouvrir').tap();
  const announced = await page.getByLabel(/^Te revient/).innerText();
  await page.getByTestId('pari-annuler-confirmer').tap();
  await expect(sheet(page)).toHaveCount(0);

  const returned = zuv(STAKE + net());
  expect(net()).toBeLessThan(0);
  expect(announced.replace(/\s/g, ' ')).toContain(returned);
  await expect(position(page)).toHaveCount(0);
  await openList(page, 'finis');
  await expect(card(page)).toContainText(`Rendu ${returned}`);
  await card(page).tap();
  await expect(page.getByTestId('detail-pari-rendu')).toHaveText(returned);
  await expect(page.getByTestId('detail-pari-progression')).toContainText(`${opponent} a pris 1 000 ZUV`);
  sandbox.audit();
});
