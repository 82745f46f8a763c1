import { defineConfig } from '@playwright/test';
import { browserLaunch } from './e2e/browser.ts';

export default defineConfig({
  testDir: 'e2e',
  workers: 3,
  // The roads share the machine with the other checks.
  timeout: 60_000,
  expect: { timeout: 10_000 },
  forbidOnly: Boolean(process.env.CI),
  retries: process.env.CI ? 1 : 0,
  reporter: process.env.CI ? [['line'], ['json', { outputFile: '.cache/results/playwright.json' }]] : 'line',
  outputDir: 'test-results',
  use: {
    viewport: { width: 390, height: 844 },
    isMobile: true,
    hasTouch: true,
    locale: 'fr-FR',
    timezoneId: 'Europe/Paris',
    // Recording slows every road: CI records only the second try of one that has failed.
    trace: process.env.CI ? 'on-first-retry' : 'retain-on-failure',
    launchOptions: await browserLaunch(),
  },
});
