import type { Page } from '@playwright/test';
import { rooms } from '../sandbox/base/channel.ts';
import { createEventTalk } from '../sandbox/eventChat/eventTalk.ts';
import { isOpen } from '../sandbox/events/eventSearch.ts';
import { blocksIn } from '../sandbox/social/blocks.ts';
import { reportsIn } from '../sandbox/social/moderationRoutes.ts';
import { longPress } from './finger.ts';
import { isAccessible } from './isAccessible.ts';
import { openRoute } from './openRoute.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

type Sandbox = Parameters<Parameters<typeof test>[2]>[0]['sandbox'];

const finalOf = ({ world }: Sandbox) => {
  const event = world.events.find(({ title }) => title.startsWith('La France gagne'));
  const awa = world.findMember('awa');
  if (!event || !awa) throw new Error('No final to talk about.');
  return { event, awa, talk: createEventTalk(world, event) };
};

async function openChat(page: Page, sandbox: Sandbox) {
  await startSignedIn(page, { server: sandbox.url });
  await page.goto(`/event/${finalOf(sandbox).event.id}`);
  await page.getByRole('tab', { name: 'Discussion' }).first().tap();
  await expect(page.getByTestId('chat-bulle').first()).toBeVisible();
}

const bubble = (page: Page, text: string) => page.getByTestId('chat-bulle').filter({ hasText: text });

async function say(page: Page, text: string) {
  await page.getByTestId('chat-champ').fill(text);
  await page.keyboard.press('Enter');
}

const action = (page: Page, key: string) => page.getByTestId(`menu-message-action-${key}`);

async function openMenu(page: Page, text: string) {
  const target = page.getByTestId('chat-bulle').and(page.getByLabel(new RegExp(`: ${text}$`)));
  // A message that comes in meanwhile moves the bubble away from the finger.
  await expect(() => longPress(page, target, action(page, 'reply'))).toPass();
}

test('a word, an answer, a reaction, and a word taken back', async ({ page, sandbox }) => {
  await openChat(page, sandbox);
  await isAccessible(page, '[data-testid=event-detail-discussion]');
  await say(page, 'On y croit');
  await expect(bubble(page, 'On y croit')).toHaveCount(1);

  await openMenu(page, 'On y croit');
  await action(page, 'reply').tap();
  await expect(page.getByTestId('chat-reponse')).toContainText('On y croit');
  await expect(page.getByTestId('chat-champ')).toBeFocused();
  await say(page, 'Toujours');
  await expect(bubble(page, 'Toujours')).toContainText('On y croit');

  await openMenu(page, 'Toujours');
  await page.getByTestId('menu-message-reaction-🔥').tap();
  await expect(page.getByTestId('chat-reaction-🔥')).toHaveText('🔥1');

  await openMenu(page, 'On y croit');
  await action(page, 'delete').tap();
  await expect(bubble(page, 'Toujours')).toContainText('Message supprimé');
  await expect(page.getByTestId('chat-bulle').filter({ hasText: /^On y croit/ })).toHaveCount(0);
});

test('lifting the finger that opened the menu chooses nothing; a report goes with its message', async ({
  page,
  sandbox,
}) => {
  const { awa, talk } = finalOf(sandbox);
  const said = talk.say(awa.id, { content: 'Clique ici pour gagner', type: 'TEXT' });
  await openChat(page, sandbox);
  // At the end of the thread the bubble makes way for the menu, so a row comes to lie under the finger.
  await openMenu(page, 'Clique ici pour gagner');
  await action(page, 'report').tap();
  await expect(page.getByTestId('chat-reponse')).toHaveCount(0);

  await expect(page.getByTestId('signalement-envoyer')).toBeDisabled();
  await page.getByRole('radio', { name: 'Spam' }).tap();
  await page.getByTestId('signalement-bloquer-aussi').tap();
  await isAccessible(page, '[role=dialog]');
  await page.getByTestId('signalement-envoyer').tap();
  await expect(page.getByText('Signalement envoyé, membre bloqué')).toBeVisible();
  const details = `[message:${said.id}] « Clique ici pour gagner »`;
  expect(reportsIn(sandbox.world)).toMatchObject([{ targetId: awa.id, reason: 'SPAM', details }]);
  expect(blocksIn(sandbox.world).of(reportsIn(sandbox.world)[0]?.byId ?? '')).toMatchObject([{ memberId: awa.id }]);
});

test('a sonic sticker plays once, and is kept from its sheet', async ({ page, sandbox }) => {
  await openChat(page, sandbox);
  const badge = page.getByTestId('chat-sticker-sonore-play');
  await badge.tap();
  await expect(badge).toBeHidden();
  await expect(badge).toBeVisible({ timeout: 8000 });

  const keep = page.getByTestId('sticker-detail-favori');
  await longPress(page, page.getByTestId('chat-sticker-sonore'), keep);
  await expect(keep).toHaveText('Ajouter aux favoris');
  await keep.tap();
  await expect(keep).toBeHidden();
  await longPress(page, page.getByTestId('chat-sticker-sonore'), keep);
  await expect(keep).toHaveText('Retirer des favoris');
});

test('what is said in a tunnel goes out at its end, once and in order', async ({ page, context, sandbox }) => {
  await openChat(page, sandbox);
  await expect(page.getByTestId('chat-champ')).toBeVisible();
  await context.setOffline(true);
  await expect(page.getByTestId('conversation-hors-ligne')).toBeVisible();
  for (const text of ['un', 'deux', 'trois']) await say(page, text);
  await expect(page.getByTestId('chat-echec')).toHaveCount(3);
  const discard = page.getByTestId('chat-echec-supprimer');
  const row = page
    .locator('div')
    .filter({ has: bubble(page, 'deux') })
    .filter({ has: discard });
  await row.last().getByTestId('chat-echec-supprimer').tap();
  await context.setOffline(false);
  await expect(page.getByTestId('chat-echec')).toHaveCount(0, { timeout: 15_000 });
  const said = () =>
    finalOf(sandbox)
      .talk.last(2)
      .map(({ content }) => content);
  await expect.poll(said).toEqual(['un', 'trois']);
});

test('the same words said again go out, though the app ended before they could', async ({ page, context, sandbox }) => {
  await openChat(page, sandbox);
  await say(page, 'Allez');
  await expect(bubble(page, 'Allez')).toHaveCount(1);
  await context.setOffline(true);
  await expect(page.getByTestId('conversation-hors-ligne')).toBeVisible();
  await say(page, 'Allez');
  await expect(page.getByTestId('chat-echec')).toHaveCount(1);
  await page.goto('about:blank');
  await context.setOffline(false);
  await page.goto(`/event/${finalOf(sandbox).event.id}`);
  await page.getByRole('tab', { name: 'Discussion' }).first().tap();
  await expect(bubble(page, 'Allez')).toHaveCount(2);
  await expect(page.getByTestId('chat-echec')).toHaveCount(0);
});

test('what happens behind another tab, or under another event, is in the chat that it belongs to', async ({
  page,
  sandbox,
}) => {
  await openChat(page, sandbox);
  const { world, io } = sandbox;
  const { event, awa } = finalOf(sandbox);
  const other = world.events.find((one) => one !== event && isOpen(world, one));
  if (!other) throw new Error('No other event to talk about.');
  const tell = (about: typeof event, content: string) => {
    const said = createEventTalk(world, about).say(awa.id, { content, type: 'TEXT' });
    world.channel.push(rooms.event(about.id), 'event_chat:message', said);
  };
  const chats = page.getByTestId('event-detail-discussion');

  await page.getByRole('tab', { name: 'Paris' }).first().tap();
  await expect(chats).toBeHidden();
  world.channel.push(rooms.event(event.id), 'event_chat:milestone', { type: 'BETS', value: 7, message: 'Un cap' });
  await openRoute(page, 'SearchScreen');
  await openRoute(page, 'EventDetail', { eventId: other.id, onglet: 'chat' });
  await expect
    .poll(() => [other, event].map(({ id }) => io.sockets.adapter.rooms.has(rooms.event(id))))
    .toEqual([true, false]);
  tell(event, 'Dessous');
  tell(other, 'Dessus');
  await expect(chats.last()).toContainText('Dessus');
  await expect(chats.last()).not.toContainText('Dessous');

  await page.goBack();
  await page.goBack();
  await page.getByRole('tab', { name: 'Discussion' }).first().tap();
  await expect(chats).toContainText('Dessous');
  await expect(chats).toContainText('Un cap');
  await expect(chats).not.toContainText('Dessus');
});

test('a chat opened in a tunnel is not called empty, and comes at its end', async ({ page, context, sandbox }) => {
  await startSignedIn(page, { server: sandbox.url });
  await page.goto(`/event/${finalOf(sandbox).event.id}`);
  await expect(page.getByTestId('event-detail-title')).toBeVisible();
  await context.setOffline(true);
  await page.getByRole('tab', { name: 'Discussion' }).first().tap();
  await expect(page.getByTestId('conversation-hors-ligne')).toBeVisible();
  // The request for what was said has failed by now.
  await page.waitForTimeout(2500);
  await expect(page.getByText("Personne n'a encore parlé")).toHaveCount(0);
  await context.setOffline(false);
  await expect(page.getByTestId('chat-bulle').first()).toBeVisible({ timeout: 15_000 });
});

test('bets and the result are told; a day later nobody writes any more', async ({ page, sandbox }) => {
  await openChat(page, sandbox);
  const { world } = sandbox;
  const { event, awa } = finalOf(sandbox);
  const held = world.market.betsOn(event.id).find(({ memberId }) => memberId === awa.id)?.issue;
  world.market.place(awa, event, { issue: held ?? 'B', amount: 100_000 });
  await expect(page.getByTestId('chat-fil')).toContainText('awa a misé');

  event.resolvedAt = world.clock.now();
  world.market.settle(event, 'A');
  await expect(page.getByTestId('chat-fil')).toContainText("L'événement a son résultat.");
  await page.getByTestId('victoire-continuer').tap();
  world.clock.advance(25 * 3_600_000);
  await say(page, 'Encore un mot');
  await expect(page.getByTestId('chat-ferme')).toBeVisible();
  await expect(bubble(page, 'Encore un mot')).toHaveCount(0);
});
