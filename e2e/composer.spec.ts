/*
 * Drives what a member does in a chat: swiping to answer, reacting, drafting with emojis,
 * recording and sending GIFs. `openChat` signs in, writes malo's messages straight into the
 * sandbox world, opens the chat and hands back the conversation, on which a test can check what
 * was really sent. The GIF test opens a match chat instead, from a duel it looks up in the market.
 * Gestures that a plain tap can't express go through `fingerOn` and `longPress`.
 */
import type { Page } from '@playwright/test';
import type { World } from '../sandbox/base/world.ts';
import { conversationsIn } from '../sandbox/chat/conversations.ts';
import { fingerOn, longPress } from './finger.ts';
import { isAccessible } from './isAccessible.ts';
import { openRoute } from './openRoute.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

/** Opens the chat with malo, who has said `lines` and nothing else. */
async function openChat(page: Page, { url, world }: { url: string; world: World }, lines: string[] = []) {
  const me = world.findMember((await startSignedIn(page, { server: url })).username);
  const malo = world.findMember('malo');
  if (!me || !malo) throw new Error('Nobody to talk to.');
  const conversations = conversationsIn(world);
  const conversation = conversations.between(me, malo.id);
  for (const content of lines) conversations.say(conversation, malo.id, { content });
  await page.goto('/');
  await openRoute(page, 'DirectChat', { friendId: malo.id, friendUsername: 'malo', conversationId: conversation.id });
  return conversation;
}

/**
 * A text may stand in the list more than once, and actions on a locator fail when it matches
 * several elements, hence `first`.
 */
const said = (page: Page, text: string) => page.getByTestId('chat-liste').getByText(text).first();
/**
 * "Ligne 10" to "Ligne 33": two digits throughout, so that no line is found inside another.
 */
const LINES = Array.from({ length: 24 }, (_, line) => `Ligne ${line + 10}`);

test('a drag to the right answers a message; a short one, and one that scrolls, do not', async ({ page, sandbox }) => {
  await openChat(page, sandbox, LINES);
  // On a busy machine, many steps make a long press.
  const drag = async (text: string, dx: number, dy: number, steps = 3) => {
    const finger = await fingerOn(page, said(page, text));
    await finger.drag(dx, dy, steps);
    await finger.lift();
  };
  // A row that isn't rendered has no box and counts as 0, so a poll goes on instead of throwing.
  const top = async (text: string) => (await said(page, text).boundingBox())?.y ?? 0;
  await drag('Ligne 32', 30, 0, 2);
  const before = await top('Ligne 26');
  // 30 to the right but 120 down: the downward part has to win and scroll the list.
  await drag('Ligne 26', 30, 120);
  // The text follows the finger down. Asking for 60 of the 120 leaves room for the stretch that
  // goes by before the list starts to move.
  await expect.poll(() => top('Ligne 26')).toBeGreaterThan(before + 60);
  // Covers both drags so far, the short one and the one that scrolled.
  await expect(page.getByTestId('chat-reponse')).toHaveCount(0);

  // A finger that comes down while the list still glides only stops it.
  await expect(async () => {
    await drag('Ligne 22', 140, 8, 6);
    await expect(page.getByTestId('chat-reponse')).toContainText('Ligne 22', { timeout: 2000 });
  }).toPass();
  await expect(page.getByTestId('chat-saisie-champ')).toBeFocused();
});

test('the raised menu waits for a choice, and any emoji becomes a reaction', async ({ page, sandbox }) => {
  await openChat(page, sandbox, LINES);
  await longPress(page, said(page, 'Ligne 33'), page.getByTestId('menu-message-copie'));
  await isAccessible(page, '[data-testid=menu-message-contenu]');
  await page.getByTestId('menu-message-reaction-plus').tap();
  const emojis = page.getByTestId('emoji-liste');
  const finger = await fingerOn(page, emojis.getByText('😘'));
  // The finger comes down on an emoji and moves up: that must scroll the list and not pick the
  // emoji.
  await finger.drag(0, -90);
  await finger.lift();
  await expect.poll(() => emojis.evaluate(({ scrollTop }) => scrollTop)).toBeGreaterThan(40);
  // Typed without its accent, the word still has to find "trophée".
  await page.getByTestId('emoji-recherche').fill('trophee');
  await page.getByRole('button', { name: 'trophée' }).tap();
  await expect(said(page, '🏆')).toBeVisible();
  await expect(page.getByTestId('selecteur-emoji')).toBeHidden();
});

test('a skin tone, the recents and the draft outlast a restart', async ({ page, sandbox }) => {
  const { id: conversationId } = await openChat(page, sandbox);
  const field = page.getByTestId('chat-saisie-champ');
  await field.fill('Bien vu ');
  await page.getByTestId('chat-saisie-emoji').tap();
  await page.getByTestId('panneau-recherche').tap();
  await page.getByTestId('emoji-recherche').fill('pouce');
  const tones = page.getByTestId('emoji-tons');
  await longPress(page, page.getByRole('button', { name: 'pouce vers le haut' }), tones);
  await tones.getByText('👍🏾').tap();
  // Tapped plainly, without choosing a tone: it must take the tone just picked for the other
  // thumb, as the next line checks.
  await page.getByRole('button', { name: 'pouce vers le bas' }).tap();
  await expect(field).toHaveValue('Bien vu 👍🏾👎🏾');

  // The draft has to be in storage before the page is loaded again, or the reload could cut the
  // saving short. `toContain` on an array asks for one stored value that equals the whole text.
  await expect.poll(() => page.evaluate(() => Object.values(localStorage))).toContain('Bien vu 👍🏾👎🏾');
  await page.goto('/');
  const friendId = sandbox.world.findMember('malo')?.id;
  await openRoute(page, 'DirectChat', { friendId, friendUsername: 'malo', conversationId });
  await expect(field).toHaveValue('Bien vu 👍🏾👎🏾');
  await page.getByTestId('chat-saisie-emoji').tap();
  // The latest comes first: the thumb down was tapped after the thumb up.
  await expect(page.getByTestId('emoji-liste')).toContainText('Récents👎🏾👍🏾');
});

test('a recording that is cancelled sends nothing; the next one goes with its length', async ({ page, sandbox }) => {
  const conversation = await openChat(page, sandbox);
  for (const end of ['cancel', 'send']) {
    await page.getByTestId('chat-saisie-micro').tap();
    // Waits for at least one full second, so that neither recording is ended while still empty.
    await expect(page.getByTestId('vocal-duree')).toHaveText(/0:0[1-9]/);
    await page.getByTestId(`voice-${end}-button`).tap();
    await expect(page.getByTestId('vocal-en-cours')).toBeHidden();
  }
  // One voice message in the whole conversation proves both halves: the cancelled recording left
  // nothing, and the second was sent.
  await expect.poll(() => conversation.messages.map(({ type }) => type)).toEqual(['VOICE_MESSAGE']);
});

test('GIFs come page after page, are found by a word and are sent with a tap', async ({ page, sandbox }) => {
  const { id } = await startSignedIn(page, { server: sandbox.url });
  const { market } = sandbox.world;
  // `potsOn` is asked by event, so the pots it gives may belong to others; `some` keeps a duel in
  // which the member has a bet.
  const duel = market
    .betsOf(id)
    .flatMap(({ eventId }) => market.potsOn(eventId))
    .find(({ kind, parts }) => kind === 'duel' && parts.some(({ bet }) => bet.memberId === id));
  await page.goto('/');
  await openRoute(page, 'MatchChatScreen', { matchId: duel?.id });
  await page.getByTestId('chat-outils-gif').tap();
  const grid = page.getByTestId('gif-grille');
  // One jump goes no further than the end of what is loaded, and each page that arrives makes the
  // list longer. The jump is repeated until the sixth waiting GIF is in sight.
  await expect(async () => {
    await grid.evaluate((list) => {
      list.scrollTop = list.scrollHeight;
    });
    await expect(grid.locator('img[src*=gif-attente-6]')).toBeVisible({ timeout: 1000 });
  }).toPass();

  await page.getByTestId('gif-recherche').fill('Fusée');
  // Waits for the three results as well, so that the tap below can't hit a tile from before the
  // search.
  await expect(page.getByTestId('gif-tuile')).toHaveCount(3);
  await page.getByTestId('gif-tuile').first().tap();
  await expect(page.getByTestId('chat-liste').locator('img[src*=gif-fusee]')).toBeVisible();
});
