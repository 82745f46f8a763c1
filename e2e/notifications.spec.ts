import type { Page } from '@playwright/test';
import { purse } from '../sandbox/base/ledger.ts';
import type { World } from '../sandbox/base/world.ts';
import { betsToSettle, settleNow } from '../sandbox/betting/settleNow.ts';
import { conversationsIn } from '../sandbox/chat/conversations.ts';
import { feedIn } from '../sandbox/feed/posts.ts';
import { inboxOf, unreadCountOf } from '../sandbox/notifications/inbox.ts';
import { notify } from '../sandbox/notifications/notify.ts';
import { giveDailyReward } from '../sandbox/progression/dailyReward.ts';
import { fingerOn } from './finger.ts';
import { isAccessible } from './isAccessible.ts';
import { openRoute } from './openRoute.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

test.beforeEach(async ({ page, sandbox }) => {
  await startSignedIn(page, { server: sandbox.url });
});

function named(world: World, name: string) {
  const member = world.findMember(name);
  if (!member) throw new Error(`Nobody is called ${name}.`);
  return member;
}

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/** The page, once it hears what happens and may show it. */
async function openPage(page: Page, world: World) {
  const stageStands = page.waitForResponse(/daily-rewards\/status/);
  await page.goto('/notifications');
  await stageStands;
  const me = named(world, 'noor');
  await expect.poll(() => world.channel.isOnline(me.id)).toBe(true);
  return me;
}

test('what waits is answered in place, and list and count agree with the server', async ({
  page,
  sandbox: { world, mishaps },
}) => {
  const me = await openPage(page, world);
  const [waiting, unread] = [
    page.getByTestId('notifications-a-traiter-compte'),
    page.getByTestId('notifications-non-lues'),
  ];
  await expect(waiting).toHaveText('5');
  await expect(unread).toHaveText(`${unreadCountOf(world, me.id)} non lues`);
  await isAccessible(page);

  await button(page, 'Accepter, awa').tap();
  await expect.poll(() => me.friends).toContain(named(world, 'awa').id);
  notify(world, me.id, { type: 'FRIEND_ACCEPTED', title: 'Demande acceptée', actorId: named(world, 'malo').id });
  await button(page, /^Non lue\. Demande acceptée/).tap();
  await page.getByTestId('profil-autre').getByTestId('profil-retour').tap();
  await button(page, 'Refuser, nawel').tap();
  await expect(waiting).toHaveText('3');
  await button(page, 'Annuler').tap();
  await expect(waiting).toHaveText('4');

  const before = world.ledger.balance(purse(me.id));
  await button(page, 'Accepter le défi, nawel').tap();
  await page.getByTestId('cta-confirm-accept-challenge').tap();
  await expect(waiting).toHaveText('3');
  expect(world.ledger.balance(purse(me.id))).toBe(before - 500_000);

  await page.getByTestId('notifications-filtre-paris').tap();
  const count = unreadCountOf(world, me.id);
  await button(page, /^Non lue\. Pari gagné/)
    .first()
    .tap();
  await expect(page).toHaveURL(/\/bet\//);
  await page.goBack();
  await expect(unread).toHaveText(`${count - 1} non lues`);

  mishaps.next('refusal', { route: '/read-all' });
  await page.getByTestId('notifications-tout-lu').tap();
  await expect(page.getByText(/n'ont pas été marquées/)).toBeVisible();
  await expect(unread).toHaveText(`${count - 1} non lues`);
  await page.getByTestId('notifications-tout-lu').tap();
  await expect(page.getByTestId('notifications-tout-lu')).toBeDisabled();
  await expect.poll(() => inboxOf(world, me.id).every(({ read }) => read)).toBe(true);
});

test('a banner opens the chat it tells of, which then raises none', async ({ page, sandbox: { world } }) => {
  const me = await openPage(page, world);
  const [malo, banner] = [named(world, 'malo'), page.getByTestId('banniere-notification')];
  const chats = conversationsIn(world);
  chats.say(chats.between(malo, me.id), malo.id, { content: 'Tu viens ce soir ?' });
  await expect(banner).toContainText('Tu viens ce soir ?');
  await banner.tap();
  await expect(page.getByTestId('chat-saisie-champ')).toBeVisible();
  chats.say(chats.between(malo, me.id), malo.id, { content: 'On part à huit heures' });
  await expect(page.getByTestId('chat-liste').getByText('On part à huit heures')).toBeVisible();
  await expect(banner).toBeHidden({ timeout: 100 });
});

test('a banner leaves what is being written where it is, also in the very chat that it opens', async ({
  page,
  sandbox: { world },
}) => {
  const me = await openPage(page, world);
  const [malo, banner] = [named(world, 'malo'), page.getByTestId('banniere-notification')];
  const [first, second] = feedIn(world).posts;
  const shown = (id: string) => page.getByTestId(id).filter({ visible: true });
  const [words, comment] = [shown('chat-saisie-champ'), shown('commentaires-champ')];
  await openRoute(page, 'DirectChat', { friendId: malo.id, friendUsername: malo.username });
  await words.fill('On se retrouve où ?');
  await openRoute(page, 'PostDetail', { postId: first?.id });
  await comment.fill('Bien vu, mais');

  notify(world, me.id, { type: 'FEED_POST_LIKED', title: "J'aime", data: { postId: second?.id } });
  await banner.tap();
  await expect(comment).toHaveValue('');
  await page.goBack();
  await expect(comment).toHaveValue('Bien vu, mais');

  const chats = conversationsIn(world);
  chats.say(chats.between(malo, me.id), malo.id, { content: 'Alors ?' });
  await banner.tap();
  await expect(words).toHaveValue('On se retrouve où ?');
  await shown('chat-saisie-envoyer').tap();
  await page.goBack();
  await expect(comment).toHaveValue('Bien vu, mais');
  await page.goBack();
  await expect(words).toHaveValue('');
});

test('what is told of the event in front shows it from its beginning, whichever tab was open', async ({
  page,
  sandbox: { world },
}) => {
  const me = await openPage(page, world);
  const eventId = world.events.find(({ title }) => title.includes('mairie de Valbrume'))?.id;
  await openRoute(page, 'EventDetail', { eventId });
  const tab = (name: string) => page.getByRole('tab', { name }).filter({ visible: true }).last();
  const tapNews = async (type: string) => {
    notify(world, me.id, { type, title: type, data: { eventId } });
    await page.getByTestId('banniere-notification').filter({ hasText: type }).tap();
  };
  await tapNews('EVENT_CHAT_MESSAGE');
  await expect(tab('Discussion')).toHaveAttribute('aria-selected', 'true');
  await tapNews('EVENT_CLOSING_SOON');
  await expect(tab('Paris')).toHaveAttribute('aria-selected', 'true');

  const beginning = page.getByRole('heading', { name: 'Répartition' });
  await page.getByText('Derniers paris').scrollIntoViewIfNeeded();
  await expect(beginning).not.toBeInViewport();
  await tapNews('EVENT_POPULAR');
  await expect(beginning).toBeInViewport();
});

test('a win, a level and an achievement wait for the open sheet, then come one after the other', async ({
  page,
  sandbox: { world },
}) => {
  const me = await openPage(page, world);
  await button(page, 'Accepter le défi, nawel').tap();
  await expect(page.getByTestId('defi-feuille')).toBeVisible();
  const bet = betsToSettle(world)[0]?.bet;
  const heard = page.waitForResponse(/\/notifications\?/);
  notify(world, me.id, { type: 'ACHIEVEMENT_UNLOCKED', title: 'Succès', data: { achievementName: 'Cinq de suite' } });
  notify(world, me.id, { type: 'LEVEL_UP', title: 'Niveau', data: { level: 8 } });
  settleNow(world, bet?.id, true);
  await heard;
  await isAccessible(page);
  await expect(page.getByTestId('ceremonie-victoire')).toBeHidden();
  await page.getByTestId('defi-feuille-annuler').tap();

  const shown = page.getByTestId('victoire-montant');
  await expect.poll(async () => (await shown.innerText()).replace(/\D/g, '')).toBe(String((bet?.winAmount ?? 0) / 100));
  await expect(page.getByTestId('victoire-carte')).toContainText(/Gain net.*\+\d+ XP/);
  const picture = page.waitForEvent('download');
  await page.getByTestId('victoire-partager').tap();
  expect((await picture).suggestedFilename()).toMatch(/\.png$/);
  await page.getByTestId('victoire-continuer').tap();
  await expect(page.getByTestId('ceremonie-niveau')).toContainText('Niveau 8');
  await page.getByTestId('niveau-continuer').tap();

  const card = page.getByTestId('bandeau-succes');
  const finger = await fingerOn(page, card);
  await finger.drag(0, -45, 5);
  await finger.lift();
  await expect(card).toBeHidden();
  await expect(page.getByTestId('notifications-screen')).toBeVisible();
  world.market.audit();
});

test("today's reward is celebrated at the start, once", async ({ page, sandbox: { world } }) => {
  giveDailyReward(world, named(world, 'noor').id);
  await openPage(page, world);
  await expect(page.getByTestId('quotidien-jour-fait')).toHaveCount(4);
  await isAccessible(page);
  await page.getByTestId('quotidien-continuer').tap();
  await openPage(page, world);
  await isAccessible(page);
  await expect(page.getByTestId('ceremonie-quotidienne')).toBeHidden();
});
