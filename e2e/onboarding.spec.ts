import { READY_MEMBERS } from '../sandbox/members/readyMembers.ts';
import { isAccessible } from './isAccessible.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

// Drawing the wall, the coins and the counters without a graphics card takes longer than the road itself.
test.use({ contextOptions: { reducedMotion: 'reduce' } });

const email = 'lea@exemple.fr';

test('a newcomer goes from the code to the tabs, with a name, a face and one bet', async ({ page, sandbox }) => {
  test.slow(); // the longest road, with four pages checked on the way
  const { world, mishaps } = sandbox;
  await page.addInitScript(() => localStorage.setItem('@zebrolan_onboarding_completed', 'true'));
  await page.goto('/');
  await page.getByTestId('login-email-input').fill(email);
  await page.getByTestId('login-email-cta').tap();
  await expect(page.getByTestId('otp-input')).toBeFocused();
  await page.keyboard.type(world.mailbox.latestCode(email) ?? '');

  await expect(page.getByTestId('username-input')).toBeFocused();
  const photos = page.waitForEvent('filechooser');
  await page.getByTestId('username-photo').tap();
  await (await photos).setFiles('assets/brand/icon.png');
  await page.getByTestId('username-input').fill('awa');
  await expect(page.getByTestId('username-status')).toHaveText(/déjà pris/);
  await isAccessible(page);
  await page.getByTestId('username-input').fill('lea_m2');
  await expect(page.getByTestId('username-status')).toHaveText(/libre/);
  await page.getByTestId('username-cta').tap();

  await expect(page.getByTestId('starting-balance-amount')).toHaveText(/^5\s000$/);
  const member = world.findMember('lea_m2');
  expect(member).toMatchObject({ email, avatar: expect.stringMatching(/^uploads\//) });
  await isAccessible(page);
  await page.getByTestId('starting-balance-cta').tap();

  // The stake leaves, and the answer gets lost.
  mishaps.next('failure', { route: 'POST /bets/cascade', afterwards: true });
  await isAccessible(page);
  await page.getByTestId('first-bet-cta').tap();
  await page.getByRole('button', { name: 'Réessayer' }).tap();
  await page.getByTestId('first-bet-cta').tap();
  await expect(page.getByTestId('notifications-primer-stake')).toHaveText(/^1\s000\sZUV sur/);
  expect(world.market.betsOf(member?.id ?? '')).toHaveLength(1);
  await isAccessible(page);
  await page.getByTestId('notifications-later').tap();

  await expect(page.getByTestId('nav-tab-home')).toBeVisible();
  await page.reload();
  await expect(page.getByTestId('nav-tab-home')).toBeVisible();
  expect(member?.onboardingStep).toBeNull();
});

test('a start in the middle of the road leads back to the same step', async ({ page, sandbox }) => {
  const member = sandbox.world.findMember(READY_MEMBERS.ready.username);
  if (member) member.onboardingStep = 'STARTING_BALANCE';
  await startSignedIn(page, { server: sandbox.url, step: 'StartingBalance' });
  await page.goto('/');
  await page.getByTestId('starting-balance-later').tap();
  await expect(page.getByTestId('notifications-primer-screen')).toBeVisible();
  await page.reload();
  await expect(page.getByTestId('notifications-primer-screen')).toBeVisible();
});

test('new terms stand before the app until the latest are accepted', async ({ page, sandbox }) => {
  const { legal, findMember } = sandbox.world;
  legal.termsVersion = '4.0';
  await startSignedIn(page, { server: sandbox.url });
  const versions = page.waitForResponse('**/legal/current');
  await page.goto('/');
  await versions;
  await expect(page.getByTestId('porte-legale')).toHaveText(/version 4\.0/);
  await isAccessible(page, '[data-testid=porte-legale]');

  legal.termsVersion = '4.1';
  await page.getByTestId('porte-legale-accepter').tap();
  await expect(page.getByTestId('porte-legale-message')).toBeVisible();
  await expect(page.getByTestId('porte-legale')).toHaveText(/version 4\.1/);
  await page.getByTestId('porte-legale-accepter').tap();
  await expect(page.getByTestId('porte-legale')).toBeHidden();
  expect(findMember(READY_MEMBERS.ready.username)?.acceptedTerms).toBe('4.1');

  await page.reload();
  await expect(page.getByTestId('nav-tab-home')).toBeVisible();
  await expect(page.getByTestId('porte-legale')).toBeHidden();
});
