import type { Browser, Page } from '@playwright/test';
import { conversationsIn } from '../sandbox/chat/conversations.ts';
import { writeLongThread } from '../sandbox/chat/longThread.ts';
import { READY_MEMBERS } from '../sandbox/members/readyMembers.ts';
import { renderPicture } from '../sandbox/pictures/renditions.ts';
import { blocksIn } from '../sandbox/social/blocks.ts';
import type { Sandbox } from '../sandbox/startSandbox.ts';
import { bubble, choose, field, row, rows, say } from './chatGestures.ts';
import { fingerOn } from './finger.ts';
import { isAccessible } from './isAccessible.ts';
import { openRoute } from './openRoute.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

test.use({ contextOptions: { reducedMotion: 'reduce' }, permissions: ['microphone'] });

function named({ world }: Sandbox, name: string) {
  const member = world.findMember(name);
  if (!member) throw new Error(`There is no ${name}.`);
  return member;
}

const chatWith = (sandbox: Sandbox, name: string) =>
  conversationsIn(sandbox.world).between(named(sandbox, 'noor'), named(sandbox, name).id);

const storedTexts = (sandbox: Sandbox, name: string) => chatWith(sandbox, name).messages.map(({ content }) => content);

async function openChat(page: Page, sandbox: Sandbox, name: string, more = {}) {
  await openRoute(page, 'DirectChat', { friendId: named(sandbox, name).id, friendUsername: name, ...more });
  await expect(page.getByTestId('conversation-entete')).toContainText(name);
}

async function start(page: Page, sandbox: Sandbox, name: string, more = {}) {
  await startSignedIn(page, { server: sandbox.url });
  await page.goto('/');
  await openChat(page, sandbox, name, more);
}

async function friendsPhone(browser: Browser, sandbox: Sandbox) {
  test.slow();
  const page = await (await browser.newContext()).newPage();
  await startSignedIn(page, { server: sandbox.url, member: READY_MEMBERS.friend });
  await page.goto('/');
  await openChat(page, sandbox, 'noor');
  return page;
}

test('two members talk', async ({ page: noor, browser, sandbox }) => {
  await start(noor, sandbox, 'malo');
  await expect(noor.getByTestId('conversation-vide')).toBeVisible();
  await say(noor, 'Tu es là ?');
  await expect(row(noor, 'Tu es là ?').getByTestId('accuse-sent')).toBeVisible();

  const malo = await friendsPhone(browser, sandbox);
  await expect(noor.getByTestId('conversation-presence-en-ligne')).toBeVisible();
  await expect(row(noor, 'Tu es là ?').getByTestId('accuse-read')).toBeVisible();
  await expect(noor.getByTestId('chat-lu')).toContainText('Lu à');

  const finger = await fingerOn(malo, bubble(malo, 'Tu es là ?'), 30);
  await finger.drag(150, 0, 3);
  await finger.lift();
  await expect(malo.getByTestId('chat-reponse')).toContainText('Tu es là ?');
  await field(malo).pressSequentially('Pré');
  await expect(noor.getByTestId('chat-saisie-en-cours')).toBeVisible();
  await say(malo, 'Présent');
  await expect(row(noor, 'Présent').getByTestId('citation')).toContainText('Tu es là ?');
  await expect(noor.getByTestId('chat-saisie-en-cours')).toBeHidden();

  await choose(noor, 'Présent', 'reaction-🔥');
  await expect(row(malo, 'Présent')).toContainText('🔥');
  await choose(noor, 'Présent', 'action-star');
  await expect.poll(() => chatWith(sandbox, 'malo').messages[1]?.starredBy.size).toBe(1);
  await choose(noor, 'Présent', 'action-pin');
  await expect(noor.getByTestId('conversation-epingle')).toContainText('Présent');
  await isAccessible(noor, '[data-testid=direct-chat-screen]');

  await say(noor, 'Un secret');
  await expect(row(malo, 'Un secret')).toHaveCount(1);
  // The line that says so comes in under the bubble, and moves it away from a finger.
  await expect(row(noor, 'Un secret').getByTestId('accuse-read')).toBeVisible();
  await choose(noor, 'Un secret', 'action-delete');
  await noor.getByRole('button', { name: 'Supprimer' }).tap();
  for (const page of [noor, malo]) await expect(rows(page).getByTestId('bulle-deleted')).toHaveCount(1);
  await expect(row(malo, 'Un secret')).toHaveCount(0);

  await malo.close();
  await expect(noor.getByTestId('conversation-presence-hors-ligne')).toBeVisible();
});

test('a photo and a recording get there, also when their first upload fails', async ({
  page: noor,
  browser,
  sandbox,
}) => {
  const malo = await friendsPhone(browser, sandbox);
  await start(noor, sandbox, 'malo');
  const picture = await renderPicture('v1/scenes/football-stade.png');
  const chooser = noor.waitForEvent('filechooser');
  await noor.getByTestId('chat-saisie-photo').tap();
  await (await chooser).setFiles({
    name: 'stade.png',
    mimeType: 'image/png',
    buffer: Buffer.from(picture?.body ?? []),
  });
  await expect(rows(malo).getByTestId('bulle-photo').locator('img[src*=uploads]')).not.toHaveJSProperty(
    'naturalWidth',
    0,
  );

  sandbox.mishaps.next('failure', { route: '/voice' });
  await noor.getByTestId('chat-saisie-micro').tap();
  await expect(noor.getByTestId('chat-view').getByTestId('vocal-duree')).toHaveText(/0:0[2-9]/);
  await noor.getByTestId('voice-send-button').tap();
  await noor.getByTestId('chat-fichier-echec').getByTestId('chat-echec-renvoyer').tap();
  await expect(noor.getByTestId('chat-fichier-echec')).toHaveCount(0);

  const length = rows(malo).getByTestId('vocal-duree');
  await expect(length).toHaveText(/0:0[2-9]/);
  await rows(malo).getByTestId('vocal-lecture').tap();
  await expect(length).toHaveText(/0:01/);
});

test('a message outlives a tunnel and a restart as failed, and then arrives once', async ({
  page,
  context,
  sandbox,
}) => {
  await start(page, sandbox, 'malo');
  await say(page, 'Avant');
  await expect(row(page, 'Avant').getByTestId('accuse-sent')).toBeVisible();
  await context.setOffline(true);
  await say(page, 'Dans le tunnel');
  await expect(row(page, 'Dans le tunnel').getByTestId('chat-echec')).toBeVisible();

  await context.setOffline(false);
  await page.goto('/');
  await openChat(page, sandbox, 'malo');
  await row(page, 'Dans le tunnel').getByTestId('chat-echec-renvoyer').tap();
  await expect(row(page, 'Dans le tunnel').getByTestId('accuse-sent')).toBeVisible();
  await expect(rows(page).getByTestId(/^bulle-/)).toHaveCount(2);
  expect(storedTexts(sandbox, 'malo')).toEqual(['Avant', 'Dans le tunnel']);
});

test('a long thread opens at its end, stays put while one reads, and finds an old message', async ({
  page,
  sandbox,
}) => {
  const friend = named(sandbox, 'malo');
  const conversation = writeLongThread(sandbox.world, named(sandbox, 'noor'), friend.id);
  const write = (content: string) => conversationsIn(sandbox.world).say(conversation, friend.id, { content });
  write('Le dernier');
  await start(page, sandbox, 'malo');
  await expect(bubble(page, 'Le dernier')).toBeInViewport();
  write('Encore un');
  await expect(bubble(page, 'Encore un')).toBeInViewport({ ratio: 1 });

  const old = conversation.messages
    .slice(-150)
    .find(({ type, replyToId, content }) => !type && !replyToId && content.endsWith(')'));
  await openChat(page, sandbox, 'malo', { scrollToMessageId: old?.id });
  const found = bubble(page, old?.content ?? '').filter({ hasNot: page.getByTestId('citation') });
  await expect(found.getByTestId('voile-surbrillance')).toBeAttached();
  await expect(found).toBeInViewport({ ratio: 1 });
  const before = await found.boundingBox();
  const unseen = write('Pendant la lecture');
  await expect.poll(() => unseen.readAt).toBeDefined();
  expect(await found.boundingBox()).toEqual(before);

  await say(page, 'Me revoilà');
  await expect(bubble(page, 'Me revoilà')).toBeInViewport({ ratio: 1 });

  // Whoever reads on above isn't called back by the answer.
  sandbox.mishaps.next('delay', { route: 'POST /conversations', seconds: 1 });
  await say(page, 'Je relis');
  await expect(bubble(page, 'Je relis')).toBeInViewport({ ratio: 1 });
  await page.getByTestId('chat-liste').evaluate((list) => list.scrollBy(0, -1000));
  await expect(bubble(page, 'Je relis')).not.toBeInViewport();
  await expect.poll(() => conversation.messages.at(-1)?.content).toBe('Je relis');
  const last = write('Prends ton temps');
  await expect.poll(() => last.readAt).toBeDefined();
  await expect(bubble(page, 'Je relis')).not.toBeInViewport();
});

test.describe('with animations', () => {
  test.use({ contextOptions: { reducedMotion: 'no-preference' } });

  test('the last message stays in sight through a burst, and above a rising keyboard', async ({ page, sandbox }) => {
    await start(page, sandbox, 'rosalie');
    const write = (content: string) =>
      conversationsIn(sandbox.world).say(chatWith(sandbox, 'rosalie'), named(sandbox, 'rosalie').id, { content });
    await expect(rows(page).filter({ hasText: 'rosalie te défie' }).last()).toBeInViewport();
    for (const line of [...'123456789', 'Dernier vers']) {
      write(`${'la\n'.repeat(7)}${line}`);
      await page.evaluate('0');
    }
    await expect(bubble(page, 'Dernier vers')).toBeInViewport({ ratio: 1 });

    await page.evaluate(async () => {
      for (const keyboard of [15, 130, 240, 340]) {
        Object.defineProperty(visualViewport, 'height', { value: 844 - keyboard, configurable: true });
        visualViewport?.dispatchEvent(new Event('resize'));
        await new Promise(requestAnimationFrame);
      }
    });
    const bottomOfComposer = () =>
      page.getByTestId('chat-saisie').evaluate((bar) => bar.getBoundingClientRect().bottom);
    await expect.poll(bottomOfComposer).toBe(844 - 340);
    await expect(bubble(page, 'Dernier vers')).toBeInViewport({ ratio: 1 });
  });
});

test('a request is answered before one can write, and the sandbox answers back', async ({ page, sandbox }) => {
  await start(page, sandbox, 'tidiane', { demande: true });
  await expect(row(page, 'Tu te fies à quoi')).toBeVisible();
  await expect(field(page)).toHaveCount(0);
  await page.getByTestId('demande-accepter').tap();
  await say(page, 'Aux nuages');
  await expect(row(page, 'Aux nuages').getByTestId('accuse-sent')).toBeVisible();
  sandbox.life.step();
  sandbox.life.step();
  await expect(rows(page).getByTestId(/^bulle-/)).toHaveCount(4);

  // The same screen, given another member, keeps nothing of the last.
  await openChat(page, sandbox, 'zelie');
  await expect(row(page, 'fête du lac')).toBeVisible();
  await expect(row(page, 'Aux nuages')).toHaveCount(0);
  // Come by her profile, the chat is a request all the same, also once declined: she doesn't learn that it was read.
  sandbox.mishaps.next('delay', { route: 'DELETE /conversations', seconds: 1 });
  await page.getByTestId('demande-refuser').tap();
  await expect(page.getByTestId('direct-chat-screen')).toHaveCount(0);
  await openChat(page, sandbox, 'zelie');
  await expect(page.getByTestId('demande-bloquer')).toBeVisible();
  expect(chatWith(sandbox, 'zelie').messages.map(({ readAt }) => readAt)).toEqual([undefined]);
  await page.getByTestId('demande-bloquer').tap();
  await page.getByRole('dialog').getByRole('button', { name: 'Bloquer' }).tap();
  await expect(page.getByTestId('direct-chat-screen')).toHaveCount(0);
  await openChat(page, sandbox, 'zelie');
  await expect(page.getByTestId('conversation-bloque')).toBeVisible();

  blocksIn(sandbox.world).add(named(sandbox, 'malo').id, named(sandbox, 'noor').id);
  await openChat(page, sandbox, 'malo');
  await say(page, 'Tu boudes ?');
  await expect(page.getByText('Tu ne peux pas écrire à ce membre.')).toBeVisible();
  await expect(row(page, 'Tu boudes').getByTestId('chat-echec')).toBeVisible();
});

test('from a bet to the chat with its opponent', async ({ page, sandbox }) => {
  const { market } = sandbox.world;
  const bet = market
    .betsOf(named(sandbox, 'noor').id)
    .find((one) =>
      market.potsOn(one.eventId).some(({ kind, parts }) => kind === 'duel' && parts.some((part) => part.bet === one)),
    );
  await startSignedIn(page, { server: sandbox.url });
  await page.goto(`/bet/${bet?.id}`);
  await page.getByTestId('detail-pari-discussion').first().tap();
  await expect(rows(page).getByTestId(/^bulle-/)).toHaveCount(1);
  await page.getByTestId('chat-outils-gif').tap();
  await page.getByTestId('gif-tuile').first().tap();
  await expect(rows(page).getByTestId('bulle-photo')).toBeInViewport();
});
