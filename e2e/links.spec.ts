import type { Page } from '@playwright/test';
import { READY_MEMBERS } from '../sandbox/members/readyMembers.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

// The wall behind the sign-in stands still: it would slow the browser down.
test.use({ contextOptions: { reducedMotion: 'reduce' } });

/** Each tab has an address; that of the first one is the bare site. */
async function expectTab(page: Page, tab: string) {
  await expect(page.getByTestId('nav-tab-home')).toBeVisible();
  await expect(page).toHaveURL(new RegExp(`^[^/]+//[^/]+/${tab}$`));
}

const INVALID = "Ce lien ne mène nulle part dans l'app.";

async function signIn(page: Page) {
  const { email, password } = READY_MEMBERS.ready;
  await page.getByTestId('login-email-input').fill(email);
  await page.getByTestId('login-mode-toggle').tap();
  await page.getByTestId('login-password-input').fill(password);
  await page.getByTestId('login-submit-button').tap();
}

test("a member's links open their tabs", async ({ page, sandbox }) => {
  await startSignedIn(page, { server: sandbox.url });
  for (const [path, tab] of [
    ['/wallet', 'wallet'],
    ['/groups', 'social'],
    ['/predictions', 'classement'],
    ['/PROFILE', 'profile'],
    ['/register?referralCode=AMI42', ''],
  ] as const) {
    await page.goto(path);
    await expectTab(page, tab);
    await expect(page.getByText(INVALID)).toBeHidden();
  }
});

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
  await page.getByTestId('onboarding-back').tap();
  await page.getByTestId('welcome-signin').tap();
  await signIn(page);
  expect((await applied).postDataJSON()).toEqual({ code: 'AMI42' });
});

test('legal pages are open to everybody', async ({ page }) => {
  await page.goto('/legal/privacy');
  await expect(page).toHaveURL(/\/legal\/privacy$/);
  await expect(page.getByTestId('welcome-screen')).toBeHidden();
});

for (const path of ['/event/abc', '/reset/SECRET?token=SECRET', '/join/%3Cscript%3E']) {
  test(`${path} opens nothing, and the address is gone`, async ({ page, sandbox }) => {
    const said: string[] = [];
    page.on('console', (message) => said.push(message.text()));
    page.on('pageerror', (error) => said.push(error.message));
    await startSignedIn(page, { server: sandbox.url });
    await page.goto(path);
    await expect(page.getByText(INVALID)).toBeVisible();
    await expectTab(page, '');
    expect(said.join()).not.toContain('SECRET');
  });
}
