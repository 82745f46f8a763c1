import type { Page } from '@playwright/test';
import { READY_MEMBERS } from '../sandbox/world/readyMembers.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

// The wall behind the sign-in stands still: it would slow the browser down.
test.use({ contextOptions: { reducedMotion: 'reduce' } });

const expectTab = (page: Page, tab: string) =>
  expect(page.getByTestId(`nav-tab-${tab}`)).toHaveAttribute('aria-selected', 'true');

const INVALID = "Ce lien ne mène nulle part dans l'app.";

async function signIn(page: Page) {
  const { email, password } = READY_MEMBERS.ready;
  await page.getByTestId('login-email-input').fill(email);
  await page.getByTestId('login-mode-toggle').tap();
  await page.getByTestId('login-password-input').fill(password);
  await page.getByTestId('login-submit-button').tap();
}

for (const [path, tab] of [
  ['/wallet', 'wallet'],
  ['/groups', 'social'],
  ['/predictions', 'classement'],
  ['/PROFILE', 'profile'],
  ['/register?referralCode=AMI42', 'home'],
] as const) {
  test(`a member's link to ${path} opens the ${tab} tab`, async ({ page, sandbox }) => {
    await startSignedIn(page, { server: sandbox.url });
    await page.goto(path);
    await expectTab(page, tab);
    await expect(page.getByText(INVALID)).toBeHidden();
  });
}

test('a link waits for the sign-in, then opens what it promised', async ({ page }) => {
  await page.goto('/profile');
  await page.getByTestId('welcome-signin').tap();
  await signIn(page);
  await expectTab(page, 'profile');
});

test('an invitation leads into the sign-up, and counts for a member who signs in instead', async ({ page }) => {
  const applied = page.waitForRequest('**/api/v1/referrals/apply');
  await page.goto('/referral/AMI42');
  await expect(page.getByTestId('interests-screen')).toBeVisible();
  await page.goBack();
  await page.getByTestId('welcome-signin').tap();
  await signIn(page);
  expect((await applied).postDataJSON()).toEqual({ code: 'AMI42' });
});

test('legal pages are open to everybody', async ({ page }) => {
  await page.goto('/legal/privacy');
  await expect(page).toHaveURL(/\/legal\/privacy$/);
  await expect(page.getByTestId('welcome-screen')).toBeHidden();
});

for (const path of ['/event/abc', '/reset/SECRET?token=SECRET', '/event/5%2F..%2F..%2Fwallet', '/%E0%A4%A']) {
  test(`${path} opens nothing, and the address is gone`, async ({ page, sandbox }) => {
    const said: string[] = [];
    page.on('console', (message) => said.push(message.text()));
    page.on('pageerror', (error) => said.push(error.message));
    await startSignedIn(page, { server: sandbox.url });
    await page.goto(path);
    await expect(page.getByText(INVALID)).toBeVisible();
    await expectTab(page, 'home');
    await expect(page).toHaveURL(`${sandbox.url}/`);
    expect(said.join()).not.toContain('SECRET');
  });
}
