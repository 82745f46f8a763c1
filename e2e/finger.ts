import type { Locator, Page } from '@playwright/test';

/**
 * A real finger on a view, which stays down until it is lifted: `tap` can neither hold nor drag. One that swipes comes
 * down moving, by `slide`: on a busy machine it would else rest until that is a long press.
 */
export async function fingerOn(page: Page, target: Locator, slide = 0) {
  await target.tap({ trial: true });
  const box = await target.boundingBox();
  if (!box) throw new Error('Nothing to touch.');
  const at = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  const devtools = await page.context().newCDPSession(page);
  const down = devtools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [at] });
  const touchPoints = [{ ...at, x: at.x + slide }];
  // Not one after the other's answer: the page gets both at once, however late.
  await Promise.all([down, slide && devtools.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints })]);
  return {
    /** To so far from where it came down, in steps. On a busy machine, many small ones make a long press. */
    drag: async (dx: number, dy = 0, steps = 12) => {
      for (let step = 1; step <= steps; step++) {
        const point = { x: at.x + (dx * step) / steps, y: at.y + (dy * step) / steps };
        await devtools.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [point] });
      }
    },
    lift: async () => {
      await devtools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
      await devtools.detach();
    },
  };
}

/** Holds a finger on `target` until `opened` shows, and lifts it there. */
export async function longPress(page: Page, target: Locator, opened: Locator) {
  const finger = await fingerOn(page, target);
  await opened.waitFor({ timeout: 5000 }).finally(finger.lift);
}
