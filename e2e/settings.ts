import { expect, type Page } from '@playwright/test';

/** From any of the five tabs. */
export async function openSettings(page: Page) {
  await page.getByTestId('nav-tab-profile').tap();
  await page.getByTestId('menu-profil-bouton').tap();
  await page.getByTestId('menu-profil-ami-parametres').tap();
  await expect(page.getByTestId('settings-screen')).toBeVisible();
}

/** From the settings, and back to them. */
export async function chooseEnglishAndLight(page: Page) {
  await page.getByTestId('settings-item-theme').tap();
  await page.getByTestId('theme-light').tap();
  await page.getByTestId('settings-item-language').tap();
  await page.getByTestId('langue-en').tap();
  await expect(page.getByText('Language changed')).toBeVisible();
  await page.getByTestId('langue-screen-retour').tap();
  await expect(page.getByTestId('settings-item-theme')).toContainText('Light');
}

/** From the settings, in either language. */
export async function signOut(page: Page) {
  await page.getByTestId('settings-item-logout').tap();
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /déconnecter|sign out/i })
    .tap();
}
