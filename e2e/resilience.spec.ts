import type { Page } from '@playwright/test';
import { rooms } from '../sandbox/base/channel.ts';
import { purse } from '../sandbox/base/ledger.ts';
import { file, newNotice } from '../sandbox/notifications/inbox.ts';
import { notify } from '../sandbox/notifications/notify.ts';
import { startSandbox } from '../sandbox/server.ts';
import type { Sandbox } from '../sandbox/startSandbox.ts';
import { scrollBy } from '../tools/bench/lists.ts';
import { openRoute } from './openRoute.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

const MINUTE = 60_000;

/** The member bets on another phone of theirs: this one has to hear of it. */
async function betElsewhere({ url, world }: Pick<Sandbox, 'url' | 'world'>, title: string) {
  const post = (path: string, body: object, headers = {}) =>
    fetch(`${url}/api/v1${path}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', ...headers },
      body: JSON.stringify(body),
    }).then((answer) => answer.json());
  const { accessToken } = await post('/auth/login', { email: 'noor@zebrolan.example', password: 'Miser2000' });
  const event = world.events.find((one) => one.title.startsWith(title));
  const bet = { eventId: event?.id, issue: 'A', amount: 100_000, cascadeMode: 'AUTO', poolAcceptance: 'IF_NEEDED' };
  const answer = await post('/bets/cascade', bet, {
    Authorization: `Bearer ${accessToken}`,
    'X-Idempotency-Key': crypto.randomUUID(),
  });
  if (!answer.betId && !answer.data?.betId) throw new Error(`No bet was placed: ${JSON.stringify(answer)}`);
}

const digits = (text: string | null) => Number((text ?? '').replace(/\D/g, ''));

const expectTheServersBalance = (page: Page, { world }: Pick<Sandbox, 'world'>, memberId: string) =>
  expect
    .poll(async () => digits(await page.getByTestId('portefeuille-solde').textContent()), { timeout: 20_000 })
    .toBe(Math.trunc(world.ledger.balance(purse(memberId)) / 100));

test('one renewal serves all that an expired session asks for, and a busy server is waited for', async ({
  page,
  sandbox,
}) => {
  await startSignedIn(page, { server: sandbox.url });
  sandbox.world.clock.advance(20 * MINUTE);
  sandbox.mishaps.next('busy', { route: 'GET /events', seconds: 1 });
  const renewals: string[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith('/auth/refresh-token')) renewals.push(request.url());
  });
  await page.goto('/');
  await expect(page.getByTestId('une-page').first()).toBeVisible();
  expect(renewals).toHaveLength(1);
});

test('after a flight and after a restart of the server, the screen says what the server says', async ({
  page,
  context,
  sandbox,
}) => {
  const { id } = await startSignedIn(page, { server: sandbox.url });
  await page.goto('/wallet');
  await expectTheServersBalance(page, sandbox, id);

  await context.setOffline(true);
  await betElsewhere(sandbox, 'Plus de 2,5 buts');
  await context.setOffline(false);
  await expectTheServersBalance(page, sandbox, id);

  const port = Number(new URL(sandbox.url).port);
  await sandbox.stop();
  const restarted = await startSandbox({ port, world: sandbox.world });
  await betElsewhere(restarted, 'La France gagne');
  await expectTheServersBalance(page, sandbox, id);
  await restarted.stop();
});

test('a list that failed while the server was away is read again when it is back', async ({ page, sandbox }) => {
  await startSignedIn(page, { server: sandbox.url });
  await page.route('**/api/**', (route) => route.abort());
  await page.goto('/');
  await openRoute(page, 'MyBets');
  await expect(page.getByRole('button', { name: 'Réessayer' }).last()).toBeVisible({ timeout: 20_000 });
  await page.unroute('**/api/**');
  await expect(page.getByText(/paris en jeu$/)).toBeVisible({ timeout: 20_000 });
});

test('answers that are not the API’s crash nothing and sign nobody out', async ({ page, sandbox }) => {
  await startSignedIn(page, { server: sandbox.url });
  const event = sandbox.world.events.find(({ title }) => title.startsWith('La France gagne'));
  const spoiled = {
    '/auth/me': '<html>Welcome to our network</html>',
    '/predictions/sentiment': '{"byOutcome":7}',
    '/odds': '{"byOutcome":"none"}',
    '/regional/config': '{"currencies":[null]}',
  };
  for (const [path, body] of Object.entries(spoiled)) await page.route(`**${path}`, (route) => route.fulfill({ body }));
  for (const start of [() => page.goto(`/event/${event?.id}`), () => page.reload()]) {
    await start();
    await expect(page.getByTestId('event-detail-pronostic')).toBeAttached();
    await expect(page.getByTestId('event-detail-title')).toContainText('La France gagne');
  }
});

const showApp = (page: Page, visibilityState: 'visible' | 'hidden') =>
  page.evaluate((value) => {
    Object.defineProperty(document, 'visibilityState', { configurable: true, value });
    document.dispatchEvent(new Event('visibilitychange'));
  }, visibilityState);

test('after a push and after a return, a list that was scrolled far asks for no more than a short one', async ({
  page,
  sandbox: { url, world },
}) => {
  const { id } = await startSignedIn(page, { server: url });
  const news = { type: 'SYSTEM', title: 'Une nouvelle' };
  const old = Array.from({ length: 200 }, (_, age) => newNotice(world, news, world.clock.now() - age * MINUTE, true));
  file(world, id, ...old);
  let pages = 0;
  page.on('request', (request) => {
    if (/\/(notifications|transactions\/filter)\?/.test(request.url())) pages += 1;
  });
  /** The pages asked for until nothing has been asked for a second. */
  const pagesReadAfter = async (happen: () => unknown) => {
    pages = 0;
    await happen();
    for (let before = -1; before !== pages; await page.waitForTimeout(1000)) before = pages;
    return pages;
  };
  const swarm = () => {
    for (let push = 0; push < 10; push += 1) notify(world, id, news);
    world.channel.push(rooms.member(id), 'wallet:balance_update', { balance: world.ledger.balance(purse(id)) });
  };
  const absence = async () => {
    await showApp(page, 'hidden');
    notify(world, id, news);
    await showApp(page, 'visible');
    await page.waitForResponse(/\/sync\?/);
  };

  await page.goto('/');
  await openRoute(page, 'WalletHistory');
  await pagesReadAfter(() => openRoute(page, 'NotificationsScreen'));
  const short = [await pagesReadAfter(swarm), await pagesReadAfter(absence)];
  expect(short[0]).toBeGreaterThan(0);
  const scroll = () => scrollBy(page, '[data-testid="notifications-liste"]', 10_000).then(() => pages);
  await pagesReadAfter(() => expect.poll(scroll).toBeGreaterThan(4));
  expect([await pagesReadAfter(swarm), await pagesReadAfter(absence)]).toEqual(short);
});
