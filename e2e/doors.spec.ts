import type { Locator, Page } from '@playwright/test';
import { conversationsIn } from '../sandbox/chat/conversations.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

type Navigation = { goBack: () => void; getCurrentRoute: () => { name: string } };
const routeOf = (page: Page) =>
  page.evaluate(() => (globalThis as { zebrolanNavigation?: Navigation }).zebrolanNavigation?.getCurrentRoute().name);
const goBack = (page: Page) =>
  page.evaluate(() => (globalThis as { zebrolanNavigation?: Navigation }).zebrolanNavigation?.goBack());

const shown = (page: Page, id: string | RegExp) => page.getByTestId(id).filter({ visible: true }).first();

/** What is tapped, by its title: a member's name, else the longest of its lines. The page behind it has to say it, too. */
async function promiseOf(row: Locator, isMember: boolean) {
  const lines = (await row.innerText()).split(/\n| · /).filter((line) => !isMember || /^[a-z]\w{3,}$/.test(line));
  const title = lines.reduce((longest, line) => (line.length > longest.length ? line : longest), '');
  return new RegExp(title.replace(/[^\p{L}\p{N}\s]/gu, '.'));
}

test('a chat opens from its row with what was said in it, and the row with what was answered', async ({
  page,
  sandbox,
}) => {
  const { world } = sandbox;
  const [noor, rosalie] = ['noor', 'rosalie'].map((name) => world.findMember(name));
  if (!noor || !rosalie) throw new Error('Two friends are missing.');
  const chat = conversationsIn(world).between(noor, rosalie.id);
  conversationsIn(world).say(chat, rosalie.id, { content: 'Je garde les places' });
  await startSignedIn(page, { server: sandbox.url });
  await page.goto('/social');
  await page.getByTestId('social-tab-discussions').tap();
  const row = page.getByTestId(`discussion-${rosalie.id}`);
  await expect(row).toContainText('Je garde les places');
  await row.tap();
  await expect(page.getByTestId('conversation-entete')).toContainText('rosalie');
  await expect(page.getByTestId('chat-rangee').getByText('Je garde les places')).toBeVisible();
  await page.getByTestId('chat-saisie-champ').fill("J'arrive à huit heures");
  await page.getByTestId('chat-saisie-envoyer').tap();
  await expect.poll(() => chat.messages.at(-1)?.content).toBe("J'arrive à huit heures");
  await page.getByTestId('conversation-retour').tap();
  await expect(row).toContainText("J'arrive à huit heures");
});

/** From a tab by real taps to a page that speaks of the very thing that was tapped. */
const DOORS: [tab: string, taps: (string | RegExp)[], route: string][] = [
  ['', ['carte-une-ouvrir'], 'EventDetail'],
  ['', ['accueil-klash'], 'WallBetDetail'],
  ['social', ['social-tab-defis', /^defi-rangee-/], 'ChallengeDetailScreen'],
  ['social', ['social-tab-discussions', /^discussion-ligue-/, 'ligue-chat-ouvrir'], 'GroupDetailScreen'],
  ['classement', [/^classement-ligne-\d/], 'FriendProfileScreen'],
  ['wallet', [/^portefeuille-releve-/], 'TransactionDetailModal'],
  ['profile', [/^profil-pronostic-/], 'EventDetail'],
];

for (const [tab, taps, route] of DOORS) {
  test(`from /${tab} by ${taps.join(', ')} to ${route}`, async ({ page, sandbox }) => {
    await startSignedIn(page, { server: sandbox.url });
    await page.goto(`/${tab}`);
    let promised = /./;
    for (const id of taps) {
      promised = await promiseOf(shown(page, id), route === 'FriendProfileScreen');
      await shown(page, id).tap();
    }
    await expect.poll(() => routeOf(page)).toBe(route);
    await expect(page.getByText(promised).filter({ visible: true }).first()).toBeVisible();
  });
}

test('each row of the settings leads to its page and back', async ({ page, sandbox }) => {
  test.slow();
  await startSignedIn(page, { server: sandbox.url });
  await page.goto('/profile');
  await shown(page, 'menu-profil-bouton').tap();
  await page.getByText('Paramètres', { exact: true }).tap();
  await expect(page.getByTestId('settings-screen')).toBeVisible();
  const home = await routeOf(page);
  const rows = await page.getByTestId(/^settings-item-(?!logout)/).all();
  expect(rows.length).toBeGreaterThan(8);
  for (const row of rows) {
    const [title = ''] = (await row.innerText()).split('\n');
    await row.tap();
    const window = page.getByRole('dialog');
    await expect.poll(async () => (await routeOf(page)) !== home || (await window.count()) > 0, title).toBe(true);
    const isPage = (await routeOf(page)) !== home;
    // A window asks something about its row, in words of its own.
    const heading = isPage ? page.getByRole('heading', { name: title }) : window.getByRole('heading');
    await expect(heading.filter({ visible: true }).first()).toBeVisible();
    if (isPage) await goBack(page);
    else await page.keyboard.press('Escape');
    await expect(window).toHaveCount(0);
  }
});
