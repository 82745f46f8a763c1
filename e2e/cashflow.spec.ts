import { openRoute } from './openRoute.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

test('every cash flow is closed, and leads to the events', async ({ page, sandbox }) => {
  await startSignedIn(page, { server: sandbox.url });
  await page.goto('/wallet/deposit');
  await expect(page.getByTestId('depot-flux-ferme')).toBeVisible();
  await openRoute(page, 'BuyTokensScreen');
  await expect(page.getByTestId('achat-flux-ferme')).toBeVisible();
  await openRoute(page, 'WithdrawScreen');
  await expect(page.getByTestId('retrait-flux-ferme')).toBeVisible();
  await expect(page.getByTestId('flux-montant')).toHaveCount(0);

  await page.getByTestId('withdraw-screen-voir-evenements').tap();
  await expect(page.getByTestId('retrait-flux-ferme')).toBeHidden();
  await expect(
    page
      .getByText(/^La France gagne/)
      .filter({ visible: true })
      .first(),
  ).toBeVisible();
});
