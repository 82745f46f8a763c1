import { fr } from '../src/i18n/fr/index.ts';
import { ALL_VISITS } from '../tools/phone/allVisits.ts';
import { lookUpIn } from '../tools/phone/lookUp.ts';
import { isAccessible } from './isAccessible.ts';
import { openRoute } from './openRoute.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

type Handle = { zebrolanNavigation?: { getCurrentRoute: () => { name: string } | undefined } };

const GROUPS = new Set(Object.keys(fr).map((key) => key.split('.')[0]));
/** A key that found no text, or a text that missed one of its values. */
const RAW = new RegExp(`(?<![\\w.@/])(${[...GROUPS].join('|')})\\.[a-zA-Z][\\w.]*|\\{\\{.*?\\}\\}`, 'g');

/** All that is read on the page, by eye or aloud. */
const textsOfPage = () =>
  [
    // biome-ignore lint/performance/useDomNodeTextContent: textContent glues neighbouring texts together.
    document.body.innerText,
    ...[...document.querySelectorAll('[aria-label], [placeholder]')].flatMap((element) => [
      element.ariaLabel,
      element.getAttribute('placeholder'),
    ]),
  ].join('\n');

// What fades in has too little contrast on its way.
test.use({ contextOptions: { reducedMotion: 'reduce' } });

for (const { title, route, isMember, params, taps, shows, picture } of ALL_VISITS) {
  test(`${title} opens whole`, async ({ page, sandbox }) => {
    const errors: string[] = [];
    page.on('pageerror', (error) => errors.push(String(error.stack)));
    // A boundary keeps what it caught from the page, but React tells the console.
    page.on('console', (said) => {
      if (said.type() === 'error' && /^\w*Error\b/.test(said.text())) errors.push(said.text());
    });
    let asked = 0;
    page.on('request', () => (asked += 1));
    page.on('requestfinished', () => (asked -= 1));
    page.on('requestfailed', () => (asked -= 1));

    /** Until nothing is being loaded, and the page has stopped changing. */
    async function hasSettled() {
      let before = -1;
      const isStill = async () => {
        const last = before;
        before = await page.locator('*').count();
        return asked === 0 && before === last;
      };
      await expect.poll(isStill, { intervals: [550] }).toBe(true);
    }

    const { lookup } = await lookUpIn(sandbox);
    if (isMember) await startSignedIn(page, { server: sandbox.url });
    await page.goto('/');
    await page.getByTestId(isMember ? 'nav-tab-home' : 'welcome-screen').waitFor();
    await openRoute(page, route, await params?.(lookup));
    for (const testID of taps) {
      await hasSettled();
      await page.getByTestId(testID).filter({ visible: true }).first().tap();
    }
    await expect
      .poll(() => page.evaluate(() => (globalThis as Handle).zebrolanNavigation?.getCurrentRoute()?.name))
      .toBe(shows);
    await hasSettled();

    expect(errors).toEqual([]);
    expect((await page.evaluate(textsOfPage)).match(RAW)).toBeNull();
    await isAccessible(page, 'body', picture);
  });
}
