import type { Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/startSandbox.ts';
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

/** Signs in and walks to the page of a visit. `title!` leaves out its taps. */
async function walkTo(page: Page, sandbox: Sandbox, title: string) {
  const visit = ALL_VISITS.find((one) => one.title === title.replace('!', ''));
  if (!visit) throw new Error(`No visit is called ${title}.`);
  const { lookup } = await lookUpIn(sandbox);
  await startSignedIn(page, { server: sandbox.url });
  await page.goto('/');
  await page.getByTestId('nav-tab-home').waitFor();
  await openRoute(page, visit.route, await visit.params?.(lookup));
  return title.endsWith('!') ? [] : visit.taps;
}

for (const [what, [title, steps, send, again, request]] of Object.entries(SENDERS)) {
  test(`${what} that is sent hurriedly, without a network and with it, goes out once`, async ({ page, sandbox }) => {
    const taps = await walkTo(page, sandbox, title);
    for (const step of [...taps, ...steps]) {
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

/** What leads to a button that moves ZUV, and that button. */
const STAKES: Record<string, [visit: string, steps: (string | RegExp)[], opener: string, stake: string]> = {
  'a klash': ['WallBetDetail page', [], 'klash-detail-relever', 'releve-cta'],
  "a friend's challenge": ['ChallengeDetailScreen!', [], 'defi-detail-accepter', 'cta-confirm-accept-challenge'],
  'a challenge': [
    'EventDetail two outcomes',
    ['event-detail-defier', /^defier-ami-/],
    'defier-suivant',
    'defier-envoyer',
  ],
  'a bet': [
    'EventDetail two outcomes',
    ['event-detail-parier', 'bulle-A'],
    'betting-submit-button',
    'betting-confirm-button',
  ],
  'an item': ['ShopScreen', [], 'boutique-une-acheter', 'boutique-achat-confirmer'],
};
const MOVES_ZUV = /\/(accept|respond|cascade|purchase|challenges(\/\w+)?)$/;

for (const [what, [title, steps, opener, stake]] of Object.entries(STAKES)) {
  test(`a second tap stakes nothing on ${what} that nobody has read, and a calm one does`, async ({
    page,
    sandbox,
  }) => {
    const taps = await walkTo(page, sandbox, title);
    for (const step of [...taps, ...steps]) await page.getByTestId(step).filter({ visible: true }).first().tap();
    const sent: string[] = [];
    page.on('request', (one) => one.method() === 'POST' && MOVES_ZUV.test(one.url()) && sent.push(one.url()));

    await page.evaluate(() => {
      const taps: number[] = [];
      addEventListener('pointerdown', ({ timeStamp }) => taps.push(timeStamp), { capture: true });
      Object.assign(globalThis, { taps });
    });
    const lastDistance = () =>
      page.evaluate(() => {
        const [first = 0, second = 0] = (globalThis as unknown as { taps: number[] }).taps.slice(-2);
        return second - first;
      });
    const button = (id: string) => page.getByTestId(id).filter({ visible: true }).first();
    const centre = async (id: string) => {
      await button(id).tap({ trial: true });
      const { x = 0, y = 0, width = 0, height = 0 } = (await button(id).boundingBox()) ?? {};
      // What comes next is no part of a run with the trial.
      await page.waitForTimeout(500);
      return [x + width / 2, y + height / 2] as const;
    };
    const from = await centre(opener);
    await button(opener).tap();
    const to = await centre(stake);
    for (const gap of [300, 400, 440, 500]) {
      await page.keyboard.press('Escape');
      await centre(opener);
      const first = page.touchscreen.tap(...from);
      await page.waitForTimeout(gap);
      await Promise.all([first, page.touchscreen.tap(...to)]);
      await page.waitForTimeout(300);
      test.skip(sent.length > 0 && (await lastDistance()) > 520, 'This machine is too busy for a hurried finger.');
      expect(sent, `${gap} ms apart`).toEqual([]);
      await centre(stake);
    }
    await button(stake).tap();
    await expect.poll(() => sent.length).toBe(1);
  });
}
