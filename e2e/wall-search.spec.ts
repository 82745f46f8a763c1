import type { Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/startSandbox.ts';
import { type SandboxKlash, wallIn } from '../sandbox/wall/klashs.ts';
import { openRoute } from './openRoute.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

test.use({ contextOptions: { reducedMotion: 'reduce' } });
test.beforeEach(({ page, sandbox }) => startSignedIn(page, { server: sandbox.url }));

function aKlash({ world }: Sandbox, fits: (klash: SandboxKlash) => unknown) {
  const klash = wallIn(world).all.find((one) => one.status === 'OPEN' && fits(one));
  if (!klash) throw new Error('The sandbox has no such klash.');
  return klash;
}

async function openSearch(page: Page) {
  await page.goto('/social');
  await expect(page.getByTestId('fil-filtres')).toBeVisible();
  await page.getByTestId('social-nouveau').tap();
  await page.getByTestId('feed-action-mur').tap();
}

async function search(page: Page, text: string) {
  await page.getByTestId('wall-search-champ').fill(text);
  await page.getByTestId('wall-search-valider').tap();
}

test('a klash goes to three chats, and again to the one that failed', async ({ page, sandbox }) => {
  const { id } = aKlash(sandbox, ({ isAnonymous }) => isAnonymous);
  await page.goto(`/wall/${id}`);
  await page.getByTestId('klash-detail-partager').tap();
  await page.getByTestId('partage-klash-discussion').tap();
  const chats = page.getByTestId(/^destinataire-discussion:/);
  const league = page.getByTestId(/^destinataire-groupe:/).first();
  for (const row of [chats.nth(0), chats.nth(1), league]) await row.tap();
  await page.getByTestId('partager-klash-message').fill(' Qui le relève ? ');

  const sent: { to: string; body: unknown }[] = [];
  page.on('response', (answer) => {
    const to = /\/(conversations|groups)\/[^/]+\/messages$/.exec(answer.url())?.[1];
    if (to && answer.ok() && answer.request().method() === 'POST')
      sent.push({ to, body: answer.request().postDataJSON() });
  });
  sandbox.mishaps.next('failure', { route: 'POST /groups' });
  await page.getByTestId('partager-klash-envoyer').tap();
  await expect(page.getByText('2 envois réussis sur 3.')).toBeVisible();
  await expect(page.getByRole('checkbox', { checked: true })).toHaveAccessibleName(/Ligue, Non envoyé$/);

  await page.getByTestId('partager-klash-envoyer').tap();
  await expect(page.getByText('Klash envoyé dans 1 discussion')).toBeVisible();
  await expect(page.getByTestId('partager-klash')).toBeHidden();
  const body = { content: 'Qui le relève ?', type: 'WALLBET_SHARE', wallBetId: id };
  expect(sent).toEqual(['conversations', 'conversations', 'groups'].map((to) => ({ to, body })));
});

test('an anonymous klash is found by its number, never by its poster', async ({ page, sandbox }) => {
  const { code, posterId } = aKlash(sandbox, ({ isAnonymous }) => isAnonymous);
  const poster = sandbox.world.members.find(({ id }) => id === posterId)?.username ?? '';
  await openSearch(page);
  await search(page, `n° ${code.toLowerCase()}`);
  const results = page.getByTestId('wall-search-klashs');
  await expect(results.getByText(code)).toHaveCount(1);
  expect(await results.innerHTML()).not.toContain(poster);

  const answered = page.waitForResponse(
    (answer) => answer.url().includes(`q=${poster}`) && answer.url().includes('/wall'),
  );
  await search(page, poster);
  expect(await (await answered).text()).not.toContain(code);
  await page.getByRole('tab', { name: 'Comptes' }).tap();
  await expect(page.getByTestId(`wall-search-compte-${posterId}`)).toBeVisible();
});

test('words find posts and klashs, filters narrow them, and the search is remembered', async ({ page, sandbox }) => {
  await openSearch(page);
  sandbox.mishaps.next('failure', { route: 'GET /wall', times: 100 });
  await search(page, 'gagne');
  const klashs = page.getByTestId('wall-search-klashs');
  await expect(klashs.getByText('Recherche impossible')).toBeVisible({ timeout: 15_000 });
  sandbox.mishaps.clear();
  await klashs.getByRole('button', { name: 'Réessayer' }).tap();
  await expect(klashs.getByText(/gagne/).first()).toBeVisible();

  await page.getByTestId('wall-search-filtres').tap();
  await page.getByTestId('filtres-mur-min-champ').fill('9a000000');
  await page.getByTestId('filtres-mur-fermer-x').tap();
  await expect(klashs.getByText(/^Aucun klash pour/)).toBeVisible();
  await klashs.getByRole('button', { name: 'Effacer les filtres' }).tap();
  await expect(klashs.getByText(/gagne.*\?/).first()).toBeVisible();

  await page.getByTestId('wall-search').getByRole('tab', { name: 'Publications' }).tap();
  await expect(page.getByTestId(/^wall-search-publication-/).first()).toHaveAccessibleName(/gagne/i);

  await openSearch(page);
  await expect(page.getByRole('button', { name: /^Oublier.*gagne/ })).toBeVisible();
  await page.getByTestId('wall-search-effacer-recents').tap();
  await expect.poll(() => page.evaluate(() => localStorage.getItem('zuv_recent_wall_searches'))).toBeNull();
});

test("the feed's filters keep the anonymous klashs", async ({ page, sandbox }) => {
  await page.goto('/social');
  await page.getByTestId('fil-filtres').tap();
  await page.getByTestId('filtres-mur-affichages').getByText('Klashs').tap();
  await page.getByTestId('filtres-mur-anonymousOnly').tap();
  await page.getByTestId('filtres-mur-fermer-x').tap();
  await expect(page.getByTestId('fil-filtres')).toHaveAccessibleName('Filtres, 1');
  const rows = page.getByTestId(/^fil-wallbet-/);
  await expect(rows.first()).toBeVisible();
  const anonymous = wallIn(sandbox.world).all.filter(({ isAnonymous }) => isAnonymous);
  const shown = () => rows.evaluateAll((all) => all.map((row) => row.getAttribute('data-testid')));
  await expect
    .poll(async () => (await shown()).filter((row) => !anonymous.some(({ id }) => row === `fil-wallbet-${id}`)))
    .toEqual([]);
});

test('the demo wall outlasts a restart, and goes with its switch', async ({ page }) => {
  const flip = async () => {
    await openRoute(page, 'WallPreviewScreen');
    await page.getByTestId('mur-demo-interrupteur').tap();
    await page.getByTestId('mur-apercu').getByRole('button', { name: 'Retour' }).tap();
  };
  const demoKlashs = page.getByTestId(/^fil-wallbet-demo-/);
  await page.goto('/social');
  await flip();
  await expect(demoKlashs.first()).toBeVisible();

  const asked: string[] = [];
  page.on('request', (request) => /\/api\/v1\/wall\b/.test(request.url()) && asked.push(request.url()));
  await page.goto('/social');
  await page.getByTestId('fil-affichages').getByText('Klashs').tap();
  await expect(page.getByTestId('fil-wallbet-demo-9')).toBeVisible();
  expect(asked).toEqual([]);

  await flip();
  await expect(demoKlashs).toHaveCount(0);
  await expect(page.getByTestId(/^fil-wallbet-/).first()).toBeVisible();
});
