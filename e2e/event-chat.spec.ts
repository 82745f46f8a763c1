import type { Page } from '@playwright/test';
import { createEventTalk } from '../sandbox/eventChat/eventTalk.ts';
import { isAccessible } from './isAccessible.ts';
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

async function openMenu(page: Page, text: string) {
  const target = page.getByTestId('chat-bulle').and(page.getByLabel(new RegExp(`: ${text}$`)));
  // A message that comes in meanwhile moves the bubble away from the finger.
  await expect(async () => {
    await target.hover();
    await page.mouse.down();
    try {
      await expect(page.getByTestId('chat-menu-repondre')).toBeVisible({ timeout: 2000 });
    } finally {
      await page.mouse.up();
    }
  }).toPass();
}

test('a word, an answer, a reaction, and a word taken back', async ({ page, sandbox }) => {
  await openChat(page, sandbox);
  await isAccessible(page, '[data-testid=event-detail-discussion]');
  await say(page, 'On y croit');
  await expect(bubble(page, 'On y croit')).toHaveCount(1);

  await openMenu(page, 'On y croit');
  await page.getByTestId('chat-menu-repondre').tap();
  await expect(page.getByTestId('chat-champ')).toBeFocused();
  await say(page, 'Toujours');
  await expect(bubble(page, 'Toujours')).toContainText('On y croit');

  await openMenu(page, 'Toujours');
  await page.getByRole('button', { name: 'Réagir avec 🔥' }).tap();
  await expect(page.getByTestId('chat-reaction-🔥')).toHaveText('🔥1');

  await openMenu(page, 'On y croit');
  await page.getByTestId('chat-menu-supprimer').tap();
  await expect(bubble(page, 'Toujours')).toContainText('Message supprimé');
  await expect(page.getByTestId('chat-bulle').filter({ hasText: /^On y croit/ })).toHaveCount(0);
});

test('what is said in a tunnel goes out at its end, once and in order', async ({ page, context, sandbox }) => {
  await openChat(page, sandbox);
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
  world.clock.advance(25 * 3_600_000);
  await say(page, 'Encore un mot');
  await expect(page.getByTestId('chat-ferme')).toBeVisible();
  await expect(bubble(page, 'Encore un mot')).toHaveCount(0);
});
