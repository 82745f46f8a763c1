import { isAccessible } from './isAccessible.ts';
import { expect, test } from './sandbox.ts';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

for (const [path, root] of [
  ['/dev/galerie', 'galerie-v2-racine'],
  ['/dev/catalogue', 'catalogue-racine'],
] as const) {
  test(`every control of ${path} can be used without seeing it`, async ({ page }) => {
    // Hundreds of controls are looked at one by one.
    test.slow();
    await page.goto(path);
    await expect(page.getByTestId(root)).toBeVisible();
    await isAccessible(page);
    await page.getByText('Sombre', { exact: true }).first().tap();
    await isAccessible(page);
  });
}
