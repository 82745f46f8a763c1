import type { Page } from '@playwright/test';
import { ALL_VISITS } from '../tools/phone/allVisits.ts';
import { lookUpIn } from '../tools/phone/lookUp.ts';
import { openRoute } from './openRoute.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

/** As an impatient finger taps: without waiting for anything. */
async function tapHurriedly(page: Page, id: string, times: number) {
  const { x = 0, y = 0, width = 0, height = 0 } = (await page.getByTestId(id).boundingBox()) ?? {};
  for (let tap = 0; tap < times; tap++) {
    if (tap) await page.waitForTimeout(130);
    await page.touchscreen.tap(x + width / 2, y + height / 2);
  }
}

/** Where one writes or stakes, what sends it, what sends it again once the network is back, and the request. */
const SENDERS: Record<
  string,
  [visit: string, steps: (string | RegExp)[], send: string, again: string, request: RegExp]
> = {
  'a comment': [
    'PostDetail page',
    ['commentaires-champ'],
    'commentaires-envoyer',
    'commentaires-envoyer',
    /POST .*\/comments$/,
  ],
  'a message': [
    'DirectChat empty',
    ['chat-saisie-champ'],
    'chat-saisie-envoyer',
    'chat-echec-renvoyer',
    /POST .*\/messages$/,
  ],
  'a status': ['CreateStatus text!', ['statut-texte'], 'statut-publier', 'statut-publier', /POST .*\/status$/],
  'a prediction': [
    'MainFlow Social composer',
    [/^composeur-bulle-/, 'composeur-texte'],
    'composeur-publier',
    'composeur-publier',
    /POST .*\/feed\/posts$/,
  ],
  'a bet': [
    'EventDetail two outcomes',
    ['event-detail-parier', 'bulle-A', 'betting-submit-button'],
    'betting-confirm-button',
    'pari-reessayer',
    /POST .*\/bets\/cascade$/,
  ],
};

for (const [what, [title, steps, send, again, request]] of Object.entries(SENDERS)) {
  test(`${what} that is sent hurriedly, without a network and with it, goes out once`, async ({ page, sandbox }) => {
    const visit = ALL_VISITS.find((one) => one.title === title.replace('!', ''));
    if (!visit) throw new Error(`No visit is called ${title}.`);
    const { lookup } = await lookUpIn(sandbox);
    await startSignedIn(page, { server: sandbox.url });
    await page.goto('/');
    await page.getByTestId('nav-tab-home').waitFor();
    await openRoute(page, visit.route, await visit.params?.(lookup));
    for (const step of [...(title.endsWith('!') ? [] : visit.taps), ...steps]) {
      const control = page.getByTestId(step).filter({ visible: true }).first();
      if (/champ|texte/.test(String(step))) await control.fill('Sans attendre');
      else await control.tap();
    }
    await page.getByTestId(send).tap({ trial: true });

    const sent: string[] = [];
    page.on('requestfinished', (one) => sent.push(`${one.method()} ${new URL(one.url()).pathname}`));
    const times = () => sent.filter((line) => request.test(line)).length;
    await page.context().setOffline(true);
    await tapHurriedly(page, send, 2);
    await expect(
      page
        .getByText(/connexion|hors ligne/i)
        .filter({ visible: true })
        .first(),
    ).toBeVisible();
    await page.context().setOffline(false);
    await expect(async () => {
      if (times() === 0) await tapHurriedly(page, again, 3);
      expect(times()).toBe(1);
    }).toPass({ timeout: 15_000 });
    await page.waitForTimeout(1500);
    expect(times()).toBe(1);
  });
}
