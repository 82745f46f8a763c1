import type { Page } from '@playwright/test';

/** What belongs to the device and not to a member, by the beginning of its key. */
const MAY_STAY = [
  'zebrolan_has_account',
  '@zebrolan_onboarding_completed',
  '@zebrolan_device_id',
  '@zuv/onboarding/etape/',
  'zuv:limitesMessages',
  '@zuv/statut/audience',
  '@zuv/dailyReward/derniereFetee',
  '@zebrolan_choices_of',
  '@zuv/paris/',
];

const isEmptyCache = (value: string) => value.includes('"queries":[]');

/** What is still stored of a member who has gone. */
export async function leftOver(page: Page) {
  const stored = await page.evaluate(() => Object.entries<string>(localStorage));
  return stored.filter(([key, value]) => !isEmptyCache(value) && !MAY_STAY.some((start) => key.startsWith(start)));
}
