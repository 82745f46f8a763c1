import type { Page } from '@playwright/test';
import { purse } from '../sandbox/base/ledger.ts';
import { challengesIn } from '../sandbox/challenges/challenges.ts';
import type { Said } from '../sandbox/chat/chatTypes.ts';
import { conversationsIn } from '../sandbox/chat/conversations.ts';
import { hummedVoice } from '../sandbox/chat/hummedVoice.ts';
import { isOpen } from '../sandbox/events/eventSearch.ts';
import type { Sandbox } from '../sandbox/startSandbox.ts';
import { fingerOn } from './finger.ts';
import { isAccessible } from './isAccessible.ts';
import { openRoute } from './openRoute.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

const STAKE = 150_000;

/** The chat of the ready member with a friend who hasn't spoken yet. */
function chatIn({ world, url }: Sandbox) {
  const [me, friend] = [world.findMember('noor'), world.findMember('malo')];
  const event = world.events.find((one) => one.outcomes.length === 2 && isOpen(world, one));
  if (!me || !friend || !event) throw new Error('The sandbox has changed.');
  const conversation = conversationsIn(world).between(me, friend.id);
  return {
    me,
    friend,
    balance: () => world.ledger.balance(purse(me.id)),
    say: (said: Said) => conversationsIn(world).say(conversation, friend.id, said),
    challenge: (from = friend, to = me) => challengesIn(world).offer(from, to.id, event, 'A', STAKE),
    open: async (page: Page) => {
      await startSignedIn(page, { server: url });
      await page.goto('/');
      await openRoute(page, 'DirectChat', { friendId: friend.id, friendUsername: friend.username });
    },
  };
}

test('a decline is undone, and the challenge accepted once though the answer is lost', async ({ page, sandbox }) => {
  const chat = chatIn(sandbox);
  const challenge = chat.challenge();
  const before = chat.balance();
  await chat.open(page);
  await expect(page.getByTestId('defi-recu')).toContainText('malo te défie');
  await isAccessible(page, '[data-testid="chat-liste"]');

  await page.getByTestId('cta-decline-challenge').tap();
  await page.getByRole('alert').getByRole('button', { name: 'Annuler' }).tap();
  await page.getByTestId('cta-accept-challenge').tap();
  await expect(page.getByTestId('defi-feuille')).toContainText('au moins +1 350 ZUV');

  sandbox.mishaps.next('cut', { route: '/respond', afterwards: true });
  await page.getByTestId('cta-confirm-accept-challenge').tap();
  await expect(page.getByTestId('defi-feuille')).toHaveCount(0);
  await expect(page.getByTestId('defi-apparie')).toBeVisible();
  expect([challenge.status, chat.balance()]).toEqual(['ACCEPTED', before - STAKE]);
});

test('one challenge is withdrawn, and the card of another follows its answer', async ({ page, sandbox }) => {
  const chat = chatIn(sandbox);
  const first = chat.challenge(chat.me, chat.friend);
  await chat.open(page);
  await page.getByTestId('cta-cancel-challenge').tap();
  await page.getByRole('button', { name: 'Retirer', exact: true }).tap();
  await expect(page.getByTestId('partage-evenement')).toBeVisible();
  expect(first.status).toBe('CANCELLED');

  const second = chat.challenge(chat.me, chat.friend);
  await expect(page.getByTestId('defi-envoye')).toBeVisible();
  challengesIn(sandbox.world).decline(second);
  await expect(page.getByTestId('defi-decline')).toContainText('malo a refusé ton défi');
});

test('voice messages sound one at a time, and the dot is dragged through one', async ({ page, sandbox }) => {
  const chat = chatIn(sandbox);
  const voice = { type: 'VOICE_MESSAGE', content: '', voice: hummedVoice(sandbox.world) };
  chat.say(voice);
  chat.say(voice);
  await chat.open(page);
  const [first, second] = [page.getByTestId('bulle-voice').first(), page.getByTestId('bulle-voice').last()];
  const time = first.getByTestId('vocal-duree');

  await first.getByTestId('vocal-lecture').tap();
  await expect(time).toHaveText(/0:0[12]/);
  await second.getByTestId('vocal-lecture').tap();
  await expect(second.getByLabel('Mettre en pause')).toBeVisible();
  await expect(first.getByLabel(/Écouter/)).toBeVisible();

  const finger = await fingerOn(page, first.getByTestId('vocal-piste'), 5);
  await finger.drag(50);
  await expect(time).toHaveText('0:05');
  // A finger that leaves at speed starts a fling, and the browser spends the next tap on ending it.
  await page.waitForTimeout(200);
  await finger.lift();
  await first.getByTestId('vocal-lecture').tap();
  await expect(time).toHaveText('0:06');
  await expect(first.getByLabel(/Écouter/)).toBeVisible();

  await first.getByTestId('vocal-piste').tap();
  await expect(time).toHaveText('0:03');
});

test('a quote lights its message up, and a pill takes a reaction', async ({ page, sandbox }) => {
  const chat = chatIn(sandbox);
  const question = chat.say({ content: 'Qui gagne ce soir ?' });
  const answer = chat.say({ content: 'Personne ?', replyToId: question.id, reactions: { '🔥': [chat.friend.id] } });
  await chat.open(page);
  await page.getByTestId('citation').tap();
  const quoted = page.getByTestId('bulle-text').filter({ hasNotText: 'Personne' });
  await expect(quoted.getByTestId('voile-surbrillance')).toBeVisible();
  await expect(page.getByTestId('voile-surbrillance')).toHaveCount(0);

  await page.getByLabel('🔥, 1 réaction').tap();
  await expect(page.getByLabel('🔥, 2 réactions, dont la tienne')).toBeVisible();
  await expect.poll(() => answer.reactions?.['🔥']).toContain(chat.me.id);
});

test('a bubble is as wide as its words, and a photo is fetched once', async ({ page, sandbox }) => {
  const chat = chatIn(sandbox);
  chat.say({ type: 'IMAGE', content: '', picture: 'scenes/meteo-orage' });
  chat.say({ content: 'La dernière fois tu avais raison, non ?' });
  await chat.open(page);
  await expect(page.getByTestId('bulle-photo').locator('img').last()).toHaveAttribute('src', /upload\/w_660[^/]*\/v\d/);
  const width = async () => (await page.getByTestId('bulle-text').boundingBox())?.width;
  await expect.poll(width).toBeLessThan(300);
});

test('a shared event is a card before the server has it, and when it fails', async ({ page, sandbox }) => {
  await chatIn(sandbox).open(page);
  await page.getByTestId('chat-saisie-actions').tap();
  await page.getByTestId('chat-actions-share_event').tap();
  sandbox.mishaps.next('failure', { route: 'POST /conversations/', times: 9 });
  await page.getByTestId('menu-evenements-rangee').getByText('La France gagne la finale').tap();
  await expect(page.getByTestId('chat-liste')).toContainText('Pas envoyé');
  await expect(page.getByTestId('partage-evenement')).toContainText('La France gagne la finale');
});
