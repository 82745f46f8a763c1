// npm run bench: this app against an empty one of the same libraries, in the same run, on a browser slowed four times.
import { chromium } from '@playwright/test';
import { browserLaunch } from '../../e2e/browser.ts';
import { startSandbox } from '../../sandbox/server.ts';
import { exportEmpty, exportWeb } from '../run.mjs';
import { lists } from './lists.ts';
import { startUp } from './start.ts';

for (const build of [await exportWeb(), await exportEmpty()]) {
  if (!build.ok) throw new Error(build.output);
}
const browser = await chromium.launch(await browserLaunch());
const ours = await startSandbox();
const empty = await startSandbox({ root: 'dist/empty' });

/** One line a measure: ours, the empty app's, and how many times as much. */
function print(name: string, own: number, other: number, unit: string) {
  const ratio = other > 0 ? `× ${(own / other).toFixed(2)}` : '';
  console.log(
    `${name.padEnd(34)}${own.toFixed(0).padStart(7)} ${unit.padEnd(3)} ${other.toFixed(0).padStart(7)} ${unit.padEnd(3)} ${ratio}`,
  );
}

const app = await startUp(browser, ours.url, 'welcome-cta', '[data-testid="interests-screen"]');
const nothing = await startUp(browser, empty.url, 'tap', '[data-testid="answer"]:text("1")');
console.log(`${''.padEnd(34)}    this app   empty app`);
print('first picture', app.picture, nothing.picture, 'ms');
print('first tap answered', app.answer, nothing.answer, 'ms');
print('over the network', app.kilobytes, nothing.kilobytes, 'kB');
print('memory', app.megabytesOfMemory, nothing.megabytesOfMemory, 'MB');

const { scrolling, odds } = await lists(browser, ours, empty);
print('gaps in a scrolled list', scrolling.own, scrolling.other, '');
console.log(
  `200 odds a second: ${odds.busy} gaps (${odds.calm} when calm); those of one event change ${odds.rows} row`,
);

await Promise.all([browser.close(), ours.stop(), empty.stop()]);
