import type { Page, Route } from '@playwright/test';
import type { World } from '../sandbox/base/world.ts';
import { challengesIn } from '../sandbox/challenges/challenges.ts';
import { feedIn } from '../sandbox/feed/posts.ts';
import { dismissedBy } from '../sandbox/social/discoveryRoutes.ts';
import { followedBy } from '../sandbox/social/follows.ts';
import { friendshipsIn } from '../sandbox/social/friendships.ts';
import { fingerOn, longPress } from './finger.ts';
import { isAccessible } from './isAccessible.ts';
import { openRoute } from './openRoute.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

test.beforeEach(async ({ page, sandbox }) => {
  await startSignedIn(page, { server: sandbox.url });
});

function named(world: World, name: string) {
  const member = world.findMember(name);
  if (!member) throw new Error(`Nobody is called ${name}.`);
  return member;
}

const tab = (page: Page, name: string) => page.getByTestId('amis-screen').getByRole('tab', { name });
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('requests are answered, and one whose answer fails comes back', async ({ page, sandbox: { world, mishaps } }) => {
  const [me, awa] = [named(world, 'noor'), named(world, 'awa')];
  await page.goto('/profile');
  await expect(page.getByTestId('espace-amis')).toContainText('2 demandes');
  await page.getByTestId('espace-amis').tap();
  await tab(page, 'Demandes').tap();
  await isAccessible(page);

  mishaps.next('delay', { route: '/respond', seconds: 0.6 });
  await button(page, 'Refuser, karim_b').tap();
  await expect(button(page, 'Refuser, karim_b')).toBeHidden();
  await expect.poll(() => friendshipsIn(world).received(me)).toHaveLength(1);

  mishaps.next('failure', { route: '/respond' });
  await button(page, 'Accepter, awa').tap();
  await expect(page.getByRole('alert').filter({ hasText: /réponse/ })).toBeVisible();
  await button(page, 'Accepter, awa').tap();
  await expect(page.getByText('Aucune demande')).toBeVisible();
  await expect(tab(page, 'Tous')).toContainText('7');
  expect(me.friends).toContain(awa.id);
  const karim = named(world, 'karim_b');
  expect(me.friends).not.toContain(karim.id);

  friendshipsIn(world).ask(karim, me.id);
  await expect(button(page, 'Accepter, karim_b')).toBeVisible();
});

test('records and disagreements show, and a friend is removed or blocked', async ({ page, sandbox }) => {
  const { world, mishaps } = sandbox;
  const [me, malo, youri] = [named(world, 'noor'), named(world, 'malo'), named(world, 'youri')];
  const [waiting] = challengesIn(world).of(me);
  if (!waiting) throw new Error('No challenge waits.');
  for (const [resolvedAt, { id: winnerId }] of [me, malo, me].entries()) {
    const settled = { id: `settled-${resolvedAt}`, fromId: malo.id, resolvedAt: resolvedAt + 1, winnerId };
    challengesIn(world).add({ ...waiting, ...settled, status: 'ACCEPTED' });
  }
  const row = ({ id }: { id: string }) => page.getByTestId(`ami-${id}`);
  await page.setViewportSize({ width: 390, height: 1300 });
  await page.goto('/friends');
  await expect(page.getByTestId(`desaccord-${waiting.event.id}`)).toContainText('rosalie et lea_m te défient');
  await expect(row({ id: waiting.fromId })).toContainText('à accepter');
  await expect(row(malo)).toContainText('2 – 1');
  await isAccessible(page);

  const removeYouri = async () => {
    await longPress(page, row(youri), page.getByTestId('ami-menu-retirer'));
    await page.getByTestId('ami-menu-retirer').tap();
    await button(page, 'Retirer').tap();
  };
  mishaps.next('failure', { route: 'DELETE /social/friends' });
  await removeYouri();
  await expect(page.getByText("Cet ami n'a pas été retiré")).toBeVisible();
  await removeYouri();
  await expect(row(youri)).toBeHidden();
  expect(me.friends).not.toContain(youri.id);

  await openRoute(page, 'DirectChat', { friendId: malo.id, friendUsername: 'malo' });
  await page.getByTestId('conversation-profil').tap();
  await page.getByTestId('infos-conv-bloquer').tap();
  await page.getByRole('dialog').getByRole('button', { name: 'Bloquer' }).tap();
  await expect(row(malo)).not.toBeAttached();
  await expect(row({ id: waiting.fromId })).toBeAttached();
});

test('pulled down, the list shows a friend of whom no push has told', async ({ page, sandbox: { world } }) => {
  const [me, awa] = [named(world, 'noor'), named(world, 'awa')];
  await page.goto('/friends');
  await expect(tab(page, 'Tous')).toContainText('6');
  me.friends.push(awa.id);
  const finger = await fingerOn(page, page.getByTestId('amis-liste').getByRole('heading').first());
  await finger.drag(0, 300);
  await finger.lift();
  await expect(tab(page, 'Tous')).toContainText('7');
});

test('a list that the network left is said to have failed, and comes with it', async ({ page, context }) => {
  const asked = new Promise<Route>((hold) => void page.route('**/social/friends', hold));
  await page.goto('/friends');
  await expect(page.getByTestId('amis-squelette')).toBeVisible();
  await context.setOffline(true);
  await (await asked).abort();
  await page.unrouteAll();
  await expect(page.getByText('Impossible de charger tes amis')).toBeVisible({ timeout: 15_000 });
  await context.setOffline(false);
  await expect(tab(page, 'Tous')).toContainText('6', { timeout: 15_000 });
});

test('a failed list is loaded again, and without friends there is a code to share', async ({ page, sandbox }) => {
  named(sandbox.world, 'noor').friends = [];
  sandbox.mishaps.next('refusal', { route: 'GET /social/friends', times: 100 });
  await page.addInitScript(() => {
    navigator.share = async (shared) => void Object.assign(window, { shared });
  });
  await page.goto('/friends');
  await expect(page.getByText('Impossible de charger tes amis')).toBeVisible();
  sandbox.mishaps.clear();
  await button(page, 'Réessayer').tap();
  await expect(page.getByTestId('amis-vide')).toContainText('noor');
  await page.getByTestId('amis-inviter').tap();
  await expect.poll(() => page.evaluate(() => Reflect.get(window, 'shared')?.text)).toMatch(/100 XP[\s\S]*\/noor/);
});

test('follows and dismissals agree between the rail and the end of the feed', async ({ page, sandbox }) => {
  test.slow();
  const { world, mishaps } = sandbox;
  const [me, malo] = [named(world, 'noor'), named(world, 'malo')];
  followedBy(world, me).clear();
  feedIn(world).posts.splice(1);
  feedIn(world).hot.splice(0);
  await page.goto('/social');
  await page.getByTestId('fil-affichages').getByText('Publications').tap();
  const end = page.getByTestId('fin-de-fil');
  await expect(page.getByTestId('fin-de-fil-suggestions')).toBeAttached();

  await openRoute(page, 'FriendProfileScreen', { friendId: malo.id });
  const rail = page.getByTestId('profil-suggestions');
  const card = ({ id }: { id: string }) => rail.getByTestId(`suggestion-${id}`);
  const atEnd = ({ username }: { username: string }) => end.getByText(username, { exact: true });
  await expect(rail.getByRole('button', { name: 'Suivre' })).toHaveCount(8);
  const onBoth = [];
  for (const member of world.members) {
    if ((await card(member).count()) > 0 && (await atEnd(member).count()) > 0) onBoth.push(member);
  }
  const [liked, unwanted] = onBoth;
  if (!liked || !unwanted) throw new Error('The two surfaces share too few members.');

  const follow = rail.getByTestId(`suggestion-suivre-${liked.id}`);
  const marks = end.getByTestId('fin-de-fil-suivi');
  mishaps.next('refusal', { route: 'POST /social/follow' });
  await follow.tap();
  await expect.poll(() => mishaps.planned()).toEqual([]);
  await expect(follow).toBeVisible();
  await expect(marks).toHaveCount(0);
  await follow.tap();
  await expect(card(liked)).toContainText('Suivi');
  await expect(marks.first()).toBeAttached();
  await expect.poll(() => [...followedBy(world, me)]).toEqual([liked.id]);

  const dismiss = card(unwanted).getByRole('button', { name: /^Masquer/ });
  await dismiss.tap();
  await expect(atEnd(unwanted)).toHaveCount(0);
  await page.getByRole('alert').getByRole('button', { name: 'Annuler' }).tap();
  await expect(atEnd(unwanted).first()).toBeAttached();

  /** Right after another one it would be the second half of a double tap, which dismisses nobody. */
  const dismissUntil = (isDone: () => unknown, done: unknown) =>
    expect(async () => {
      await dismiss.tap({ timeout: 2000 });
      await expect.poll(isDone, { timeout: 2000 }).toEqual(done);
    }).toPass();
  mishaps.next('refusal', { route: 'POST /social/discover/dismiss' });
  await dismissUntil(() => mishaps.planned(), []);
  await expect(atEnd(unwanted).first()).toBeAttached();
  await dismissUntil(() => [...dismissedBy(world, me)], [unwanted.id]);

  await page.reload();
  await openRoute(page, 'FriendProfileScreen', { friendId: malo.id });
  await expect(card(liked)).toContainText('Suivi');
  await expect(card(unwanted)).toHaveCount(0);
});
