import { setTimeout as pause } from 'node:timers/promises';
import type { Locator, Page } from '@playwright/test';

const DOUBLE_TAP_MS = 420;
const REACH = 40;

const lastTaps = new WeakMap<Page, { at: number; x: number; y: number }>();

/** A script taps faster than a finger: two taps on one place would be the halves of a double tap, and are to be two. */
export function tapPatiently(locators: Locator) {
  const { tap } = locators;
  locators.tap = async function patientTap(this: Locator, options) {
    if (options?.trial) return tap.call(this, options);
    const last = lastTaps.get(this.page());
    const isSoon = last && Date.now() - last.at < DOUBLE_TAP_MS;
    // The app hears the trial, too: both taps would be one run with it between them.
    await tap.call(this, { ...options, trial: true });
    const box = await this.boundingBox();
    const place = { x: (box?.x ?? 0) + (box?.width ?? 0) / 2, y: (box?.y ?? 0) + (box?.height ?? 0) / 2 };
    if (isSoon && Math.hypot(place.x - last.x, place.y - last.y) < REACH) await pause(DOUBLE_TAP_MS);
    await tap.call(this, options);
    lastTaps.set(this.page(), { ...place, at: Date.now() });
  };
}
