import type { Locator, Page } from '@playwright/test';
import { ALL_VISITS } from '../tools/phone/allVisits.ts';
import { lookUpIn } from '../tools/phone/lookUp.ts';
import { openRoute } from './openRoute.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

// A phone of 360 × 640 without what the system's bars take, with its text at "large".
test.use({ viewport: { width: 360, height: 592 }, contextOptions: { reducedMotion: 'reduce' } });
const SCALE = 1.3;

/** Browsers don't enlarge the app's texts, so their styles are enlarged on their way into the page. */
const enlargeTexts = (page: Page) =>
  page.addInitScript((scale) => {
    const insert = CSSStyleSheet.prototype.insertRule;
    const larger = (rule: string) =>
      rule.replace(/(font-size|line-height):([\d.]+)px/g, (_, name, size) => `${name}:${Number(size) * scale}px`);
    CSSStyleSheet.prototype.insertRule = function insertRule(rule, index) {
      return insert.call(this, larger(rule), index);
    };
  }, SCALE);

/** Whether a finger gets to it: it is on the screen, or in something that scrolls it there. */
const isReachable = (button: Locator) =>
  button.evaluate((element) => {
    const scrolls = ({ scrollHeight, clientHeight }: Element, { overflowY }: CSSStyleDeclaration) =>
      scrollHeight > clientHeight && ['auto', 'scroll'].includes(overflowY);
    for (let around = element.parentElement; around; around = around.parentElement) {
      if (scrolls(around, getComputedStyle(around))) around.scrollTop = around.scrollHeight;
    }
    const { left, top, bottom, width, height } = element.getBoundingClientRect();
    const hit = document.elementFromPoint(left + width / 2, top + height / 2);
    return top >= 0 && bottom <= innerHeight && element.contains(hit);
  });

const paramsOf = (title: string) => ALL_VISITS.find((visit) => visit.title === title)?.params;

const SHEETS: [what: string, visit: string, taps: string[], button: string][] = [
  ['a bet', 'EventDetail two outcomes', ['event-detail-parier', 'bulle-A'], 'betting-submit-button'],
  [
    'its review',
    'EventDetail two outcomes',
    ['event-detail-parier', 'bulle-A', 'betting-submit-button'],
    'betting-confirm-button',
  ],
  ['taking a klash', 'WallBetDetail taking', ['klash-detail-relever'], 'releve-cta'],
  [
    'accepting a challenge',
    'DirectChat accepting a challenge',
    ['cta-accept-challenge'],
    'cta-confirm-accept-challenge',
  ],
  ['an item', 'ShopScreen', ['boutique-une-acheter'], 'boutique-achat-confirmer'],
  ['a pack', 'ShopScreen', ['boutique-pack-pack-depart-acheter'], 'boutique-achat-confirmer'],
  ['a limit', 'JeuResponsableScreen limit', ['limite-maxBetAmount-modifier'], 'limite-enregistrer'],
];

async function tapAll(page: Page, ids: readonly string[]) {
  for (const id of ids) await page.getByTestId(id).filter({ visible: true }).first().tap();
}

for (const [what, visit, taps, button] of SHEETS) {
  test(`in large text on a small phone, the button stays within reach: ${what}`, async ({ page, sandbox }) => {
    const { lookup } = await lookUpIn(sandbox);
    await enlargeTexts(page);
    await startSignedIn(page, { server: sandbox.url });
    await page.goto('/');
    await openRoute(page, visit.split(' ')[0] ?? '', await paramsOf(visit)?.(lookup));
    await tapAll(page, taps);
    await expect.poll(() => isReachable(page.getByTestId(button))).toBe(true);
  });
}

test('in large text on a small phone, a waiting bet can be taken back', async ({ page, sandbox }) => {
  await enlargeTexts(page);
  const { id } = await startSignedIn(page, { server: sandbox.url });
  const betId = sandbox.world.market.betsOf(id).find(({ waiting }) => waiting)?.id;
  await page.goto('/');
  await openRoute(page, 'BetDetail', { betId });
  await tapAll(page, ['detail-pari-annuler']);
  await expect.poll(() => isReachable(page.getByTestId('pari-annuler-confirmer'))).toBe(true);
});
