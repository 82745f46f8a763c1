// npm run bench: this app against an empty one of the same libraries, in the same run, on a browser slowed four times.
import { chromium } from '@playwright/test';
import { browserLaunch } from '../../e2e/browser.ts';
import { startSandbox } from '../../sandbox/server.ts';
import { exportEmpty, exportWeb } from '../run.mjs';
import { middleOf } from './measure.ts';
import { odds } from './odds.ts';
import { typing } from './redraws.ts';
import { plainList, visit } from './smoothness.ts';
import { codeRun, startUp } from './start.ts';

const RUNS = 3;

// A folder of its own: somebody may build the app while this runs.
const OURS = 'dist/bench';
for (const build of [await exportWeb(OURS), await exportEmpty()]) {
  if (!build.ok) throw new Error(build.output);
}
const browser = await chromium.launch(await browserLaunch());
const ours = await startSandbox({ root: OURS });
const empty = await startSandbox({ root: 'dist/empty' });

/** Both apps in turn, so that a busy moment of this machine troubles both. */
async function inTurn<Own extends object, Other extends object>(own: () => Promise<Own>, other: () => Promise<Other>) {
  const all = { own: [] as Own[], other: [] as Other[] };
  for (let run = 0; run < RUNS; run++) {
    all.own.push(await own());
    all.other.push(await other());
  }
  return { own: middleOf(all.own), other: middleOf(all.other) };
}

const columns = (name: string, own: string, other = '', ratio = '') =>
  console.log(`${name.padEnd(44)}${own.padStart(10)}${other.padStart(11)}  ${ratio}`);

/** One line a measure: ours, the empty app's, and how many times as much. */
function print(name: string, own: number, other: number, unit = '') {
  const ratio = other > 0 ? `× ${(own / other).toFixed(1)}` : '';
  columns(name, `${own.toFixed(0)}${unit}`, `${other.toFixed(0)}${unit}`, ratio);
}

columns('', 'this app', 'empty app');
const start = await inTurn(
  () => startUp(browser, ours.url, 'welcome-cta', '[data-testid="interests-screen"]'),
  () => startUp(browser, empty.url, 'tap', '[data-testid="answer"]:text("1")'),
);
print('first picture', start.own.picture, start.other.picture, ' ms');
print('first tap answered', start.own.answered, start.other.answered, ' ms');
print('over the network', start.own.kilobytes, start.other.kilobytes, ' kB');
print('memory', start.own.megabytes, start.other.megabytes, ' MB');
const [code, emptyCode] = [await codeRun(browser, ours.url, 'welcome-cta'), await codeRun(browser, empty.url, 'tap')];
print('code run for the first screen', code, emptyCode, ' kB');

console.log('\nlate pictures in ten seconds of (against a plain list that is scrolled)');
const use = await inTurn(
  () => visit(browser, ours),
  () => plainList(browser, empty),
);
print('  scrolling the events', use.own.list, use.other.list);
print('  opening and pulling a sheet over them', use.own.sheet, use.other.list);
print('  turning the ruler of a bet', use.own.ruler, use.other.list);
const { rows, busy, calm } = await odds(browser, ours);
columns('  200 odds a second (against none)', busy.toFixed(0), calm.toFixed(0));

console.log('\ndrawn again');
const letter = await typing(browser, ours, empty);
columns('  components, by a letter in a field', String(letter.own), String(letter.other));
columns('  rows, by 600 odds of one event', String(rows));

await Promise.all([browser.close(), ours.stop(), empty.stop()]);
