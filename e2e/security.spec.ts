import type { Page } from '@playwright/test';
import { totp } from '../sandbox/auth/totp.ts';
import { READY_MEMBERS } from '../sandbox/members/readyMembers.ts';
import { expect, test } from './sandbox.ts';
import { chooseEnglishAndLight, openSettings, signOut } from './settings.ts';
import { startSignedIn } from './signedIn.ts';

const { email, password } = READY_MEMBERS.ready;

test.beforeEach(async ({ page, sandbox }) => {
  await startSignedIn(page, { server: sandbox.url });
  await page.goto('/wallet');
});

async function typeCode(page: Page, field: string, code: string) {
  await page.getByTestId(`${field}-cases`).tap();
  await page.keyboard.type(code);
}

test('the second factor is turned on, and off again', async ({ page, sandbox }) => {
  const onServer = () => sandbox.world.findMember(email)?.twoFactor;
  await openSettings(page);
  await page.getByTestId('settings-item-security').tap();
  await page.getByTestId('securite-deux-facteurs').tap();
  await page.getByTestId('2fa-suite').tap();
  const secret = (await page.getByTestId('2fa-cle').innerText()).replace(/\s/g, '');
  await page.getByTestId('2fa-suite').tap();
  await typeCode(page, '2fa-code', '12345');
  expect(onServer()?.enabled).toBe(false);
  await typeCode(page, '2fa-code', '6');
  await expect(page.getByTestId('2fa-erreur')).toHaveText(/pas le bon/);
  await page.keyboard.type(totp(secret));

  await expect(page.getByTestId('codes-secours-7')).toBeVisible();
  await page.goBack();
  await page.getByRole('button', { name: 'Rester' }).tap();
  await page.getByTestId('2fa-suite').tap();
  await page.getByTestId('2fa-suite').tap();
  await expect(page.getByTestId('securite-deux-facteurs')).toHaveText(/Activée/);

  await page.getByTestId('securite-deux-facteurs').tap();
  await page.getByTestId('2fa-desactiver').tap();
  await page.getByTestId('page-code-2fa-mot-de-passe').fill('Autre1234');
  await typeCode(page, 'page-code-2fa-chiffres', totp(secret));
  await expect(page.getByTestId('page-code-2fa-erreur')).toHaveText(/Mot de passe/);
  await page.getByTestId('page-code-2fa-mot-de-passe').fill(password);
  await page.getByTestId('page-code-2fa-confirmer').tap();
  await expect(page.getByTestId('2fa-activer')).toBeVisible();
  expect(onServer()).toBeUndefined();
});

test('language, theme and hidden amounts outlast a restart and the member, of whom nothing else stays', async ({
  page,
}) => {
  await expect(page.getByTestId('portefeuille-solde')).toHaveText(/\d/);
  await page.getByTestId('portefeuille-oeil').tap();
  await openSettings(page);
  await chooseEnglishAndLight(page);
  await page.goto('/wallet');
  await expect(page.getByTestId('portefeuille-solde')).toHaveText(/^•+$/);
  await openSettings(page);
  await expect(page.getByTestId('settings-item-theme')).toContainText('Light');

  await signOut(page);
  await expect(page.getByTestId('login-screen')).toBeVisible();
  await page.goBack();
  await expect(page.getByTestId('login-screen')).toBeVisible();

  const next = READY_MEMBERS.twoFactor;
  await page.getByTestId('login-email-input').fill(next.email);
  await page.getByTestId('login-mode-toggle').tap();
  await page.getByTestId('login-password-input').fill(next.password);
  await page.getByTestId('login-submit-button').tap();
  await expect(page.getByTestId('twofa-input')).toBeFocused();
  await page.keyboard.type(totp(next.secret));
  await page.getByTestId('nav-tab-profile').tap();
  await expect(page.getByTestId('profile-screen')).toContainText(next.username);
  await openSettings(page);
  await expect(page.getByTestId('settings-item-theme')).toContainText('Light');
  await expect(page.getByText(READY_MEMBERS.ready.username)).toHaveCount(0);
});
