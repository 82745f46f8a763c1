import { READY_MEMBERS } from '../sandbox/members/readyMembers.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

test.beforeEach(async ({ page, sandbox }) => {
  await startSignedIn(page, { server: sandbox.url });
});

test('a maintenance covers the app until the service is open again', async ({ page, sandbox }) => {
  sandbox.world.maintenance = { mode: 'LOCKDOWN', endsAt: '2030-01-01T20:15:00Z' };
  await page.goto('/');
  const state = page.getByTestId('etat-maintenance');
  await expect(state).toContainText('21:15');
  await page.keyboard.press('Escape');
  await page.getByTestId('etat-maintenance-reessayer').tap();
  await expect(page.getByTestId('etat-maintenance-reessayer')).toBeEnabled();
  await expect(state).toBeVisible();

  sandbox.world.maintenance = null;
  // Any other request may find the service open first, and take the page away under the finger.
  const retry = page.getByTestId('etat-maintenance-reessayer');
  await retry.tap({ timeout: 2000 }).catch(() => {});
  await expect(state).toBeHidden();
  await expect(page.getByTestId('nav-tab-home')).toBeVisible();
});

test('a suspended member learns it, and can read the rules', async ({ page, context, sandbox }) => {
  await context.route('**/legal/cgu', (route) => route.fulfill({ body: 'Published' }));
  const member = sandbox.world.findMember(READY_MEMBERS.ready.email);
  if (member) member.blocked = true;
  await page.goto('/');
  await expect(page.getByTestId('etat-compte-suspendu')).toBeVisible();
  const rules = page.waitForEvent('popup');
  await page.getByTestId('etat-suspendu-regles').tap();
  await expect((await rules).getByText('Published')).toBeVisible();
});

test('an expired session leads to the sign-in', async ({ page, sandbox }) => {
  const member = sandbox.world.findMember(READY_MEMBERS.ready.email);
  sandbox.world.sessions.endAll(member?.id ?? '');
  await page.goto('/');
  await page.getByTestId('etat-session-reconnecter').tap();
  await expect(page.getByTestId('login-screen')).toBeVisible();
});

test('a lost connection is told, and its return too', async ({ page, context }) => {
  await page.goto('/');
  await expect(page.getByTestId('nav-tab-home')).toBeVisible();
  await context.setOffline(true);
  await expect(page.getByRole('alert')).toHaveText(/^Hors connexion depuis \d\d:\d\d$/);
  await context.setOffline(false);
  await expect(page.getByRole('alert')).toHaveText('Connexion rétablie');
  await expect(page.getByRole('alert')).toBeHidden();
});
