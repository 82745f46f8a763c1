/*
 * Drives the list of discussions: its unread badge, filters, row menus, message requests and the
 * swipe that challenges a friend. `start` signs in and waits for a known row, so the tests begin
 * with a loaded list; what they need beforehand, such as a league, goes into the sandbox world
 * before it. Rows are found by the id of the friend or league, and `choose` plays the menu of a
 * row from long press to closing. The page must then follow both these choices and messages
 * written in the world behind its back.
 */
import type { Page } from '@playwright/test';
import { conversationsIn } from '../sandbox/chat/conversations.ts';
import { leaguesIn } from '../sandbox/leagues/leagues.ts';
import type { Sandbox } from '../sandbox/startSandbox.ts';
import { fingerOn, longPress } from './finger.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

function named({ world }: Sandbox, name: string) {
  const member = world.findMember(name);
  if (!member) throw new Error(`There is no ${name}.`);
  return member;
}

const chatWith = (sandbox: Sandbox, name: string) =>
  conversationsIn(sandbox.world).between(named(sandbox, 'noor'), named(sandbox, name).id);
const rowOf = (page: Page, sandbox: Sandbox, name: string) => page.getByTestId(`discussion-${named(sandbox, name).id}`);
const chip = (page: Page, name: string) => page.getByTestId('discussions-filtres').getByText(name, { exact: true });

async function start(page: Page, sandbox: Sandbox) {
  await startSignedIn(page, { server: sandbox.url });
  await page.goto('/social');
  await page.getByTestId('social-tab-discussions').tap();
  await expect(rowOf(page, sandbox, 'rosalie')).toBeVisible();
}

async function choose(page: Page, row: ReturnType<typeof rowOf>, action: string) {
  const entry = page.getByTestId(`menu-discussion-action-${action}`);
  await longPress(page, row, entry);
  await entry.tap();
  // The layer has to be gone before the next gesture, which is meant for the list beneath.
  await expect(page.getByTestId('menu-discussion-couche')).toHaveCount(0);
}

/**
 * Reads the first number in the tab's text, so "Discussions 12" gives 12. A tab without digits has
 * no badge and counts as 0.
 */
const unreadOnTab = async (page: Page) =>
  Number((await page.getByTestId('social-tab-discussions').innerText()).match(/\d+/)?.[0] ?? 0);

test('a row and the badge follow what is written and read', async ({ page, sandbox }) => {
  await start(page, sandbox);
  const row = rowOf(page, sandbox, 'rosalie');
  await expect(row).toHaveAccessibleName(/2 messages non lus/);
  // Other chats may have unread messages too, so the badge is compared with its own start and not
  // with a fixed number.
  const before = await unreadOnTab(page);
  conversationsIn(sandbox.world).say(chatWith(sandbox, 'rosalie'), named(sandbox, 'rosalie').id, {
    content: 'Tu viens ?',
  });
  await expect(row).toHaveAccessibleName(/Tu viens.*3 messages non lus/);
  await expect.poll(() => unreadOnTab(page)).toBe(before + 1);

  // Under this filter, reading the chat must also take its row away.
  await chip(page, 'Non lues').tap();
  await choose(page, row, 'lu');
  await expect(row).toBeHidden();
  // The three unread messages of this chat leave the badge together: from 5 it went to 6 with the
  // new message, then to 3, which is 5 - 2.
  await expect.poll(() => unreadOnTab(page)).toBe(before - 2);
});

test('a chat is pinned, muted, hidden and shown again', async ({ page, sandbox }) => {
  await start(page, sandbox);
  const row = rowOf(page, sandbox, 'rosalie');
  await choose(page, row, 'epingler');
  await expect(page.getByRole('heading', { name: 'Épinglées' })).toBeVisible();
  await choose(page, row, 'silence');
  await expect(row).toHaveAccessibleName(/en sourdine/);
  await choose(page, row, 'masquer');
  await expect(row).toBeHidden();
  // A hidden chat is still listed under its own filter, where its menu offers to show it again.
  await chip(page, 'Masquées').tap();
  await choose(page, row, 'afficher');
  await page.getByText('Voir toutes les discussions').tap();
  await row.tap();
  await expect(page.getByTestId('conversation-entete')).toContainText('rosalie');
});

test('a league is read, muted and left', async ({ page, sandbox }) => {
  const senderId = named(sandbox, 'rosalie').id;
  const league = leaguesIn(sandbox.world).add('Les Pros', [senderId, named(sandbox, 'noor').id]);
  // Rosalie writes it, so it is unread for noor, who reads the list.
  leaguesIn(sandbox.world).write(league, senderId, { content: 'Salut' });
  await start(page, sandbox);
  const row = page.getByTestId(`discussion-ligue-${league.id}`);
  await expect(row).toHaveAccessibleName(/Les Pros, 2 membres, rosalie.*Salut, 1 message non lu/);
  await choose(page, row, 'lu');
  await choose(page, row, 'silence');
  // One pattern for two conditions: the lookahead rejects a name with "non lu" anywhere in it, and
  // the rest asks for "en sourdine". It thus checks the `lu` choice as well as `silence`.
  await expect(row).toHaveAccessibleName(/^(?!.*non lu).*en sourdine/);
  await choose(page, row, 'quitter');
  await page.getByRole('button', { name: 'Quitter', exact: true }).tap();
  await expect(row).toBeHidden();
});

test('a chat is searched for, and a friend chosen to write to', async ({ page, sandbox }) => {
  await start(page, sandbox);
  await page.getByTestId('social-nouveau').tap();
  await page.getByTestId('feed-action-message').tap();
  // A leading space, capitals and half a name must still find rosalie.
  await page.getByTestId('nouveau-message-recherche').fill(' ROSA');
  await page.getByTestId(`nouveau-message-ami-${named(sandbox, 'rosalie').id}`).tap();
  await expect(page.getByTestId('conversation-entete')).toContainText('rosalie');
  // Leaves the chat by the first button of its header, since the search that follows is on the
  // list.
  await page.getByTestId('conversation-entete').getByRole('button').first().tap();
  await page.getByTestId('social-loupe').tap();
  await page.getByTestId('social-friend-search').fill('zzz');
  await expect(page.getByTestId('discussions-recherche-vide')).toBeVisible();
});

test('requests are declined with undo, blocked and accepted', async ({ page, sandbox }) => {
  await start(page, sandbox);
  await chip(page, 'Demandes').tap();
  // Requests are named after the conversation and not after the member who writes: `first` is
  // tidiane's, `second` zelie's.
  const [first, second] = ['tidiane', 'zelie'].map((name) => chatWith(sandbox, name).id);
  await page.getByTestId(`demande-refuser-${first}`).tap();
  await expect(page.getByTestId(`demande-${first}`)).toBeHidden();
  // Undo has to bring the same request back, which is then accepted further down.
  await page.getByText('Annuler', { exact: true }).tap();
  await expect(page.getByTestId(`demande-${first}`)).toBeVisible();

  const block = page.getByTestId('demande-menu-bloquer');
  await longPress(page, page.getByTestId(`demande-ouvrir-${second}`), block);
  await block.tap();
  await page.getByRole('button', { name: 'Bloquer', exact: true }).tap();
  await expect(page.getByTestId(`demande-${second}`)).toBeHidden();

  await page.getByTestId(`demande-accepter-${first}`).tap();
  // One request was blocked and the other accepted, so none may be left.
  await expect(page.getByText('Aucune demande')).toBeVisible();
  await page.getByText('Écrire', { exact: true }).tap();
  await expect(page.getByTestId('chat-saisie-champ')).toBeVisible();
});

test('a friend is challenged by a swipe, unless the finger comes back', async ({ page, sandbox }) => {
  await start(page, sandbox);
  // Matches ids made of five groups joined by dashes, as in a UUID. The panel's test id has a
  // sixth group, `panneau`, and so isn't taken for a row.
  const row = page.getByTestId(/^discussion-balayee-[^-]+(-[^-]+){4}$/).first();
  const panel = page.getByTestId(/^discussion-balayee-.*-panneau$/);
  const finger = await fingerOn(page, row, -30);
  await finger.drag(-60, 0, 1);
  // The panel must exist while the finger is still down, or its absence after the lift would prove
  // nothing.
  await expect(panel).toBeAttached();
  // Brings the finger back to where it came down; lifted there, it must not challenge anyone.
  await finger.drag(0);
  await finger.lift();
  await expect(panel).toHaveCount(0);

  const other = await fingerOn(page, row, -30);
  // Goes much further than the 60 of the first try and is lifted out there, which has to open the
  // challenge and put the panel away.
  await other.drag(-150, 0, 2);
  await expect(panel).toBeVisible();
  await other.lift();
  await expect(page.getByText(/^Défier /)).toBeVisible();
  await expect(panel).toHaveCount(0);
});
