import type { Browser, Page } from '@playwright/test';
import { startSignedIn } from '../../e2e/signedIn.ts';
import type { Sandbox } from '../../sandbox/startSandbox.ts';
import { pullSheet, turnRuler } from './gestures.ts';
import { DISTANCE, fromTheEnd, rowCounts, scrollGaps } from './lists.ts';
import { gapsDuring, inPage, middleOf, slowDown, tapToContent } from './measure.ts';
import { burst } from './odds.ts';
import { rowsRedrawnBy, watchRedraws } from './redraws.ts';
import { count, heading, lateFrames, ratio } from './report.ts';
import { codeRun, startUp } from './start.ts';
import { CHANGES, DAILY_LISTS, EVENTS, LISTS, type List, OPENINGS, type Opening } from './tables.ts';
import { atRest, type Place, visit } from './visit.ts';

export interface Bench {
  browser: Browser;
  /** Our app in the usual world, and in one where every list is long. */
  ours: Sandbox;
  crowded: Sandbox;
  empty: Sandbox;
  /** An earlier build of ours, to hold the openings against. */
  earlier?: Sandbox;
}

const RUNS = 5;
/** Each takes ten seconds. */
const FRAME_RUNS = 3;
const NODES_A_ROW = 25;
const MOUNTED = 300;
/** Lists that are counted side by side: a count doesn't mind a busy machine. */
const AT_ONCE = 3;
const HOME = '[data-testid="une-page"]';
const EMPTY = { tap: '[data-testid="tap"]', second: '[data-testid="second"]', list: '[data-testid="list"]' };

/** The middle of several runs of each, in turn, so that a busy moment of this machine troubles all of them. */
async function inTurn<Figures extends object>(times: number, ...measures: (() => Promise<Figures>)[]) {
  const runs = measures.map((): Figures[] => []);
  for (let run = 0; run < times; run++) {
    for (const [place, measure] of measures.entries()) runs[place]?.push(await measure());
  }
  return runs.map(middleOf) as [Figures, Figures, Figures];
}

/** Gets there at full speed, and does `work` on the slow processor. */
const slowlyAt = <Result>(
  browser: Browser,
  app: Sandbox,
  place: Place,
  shown: string,
  work: (page: Page) => Promise<Result>,
) =>
  inPage(browser, 'fast', async (page) => {
    await visit(page, app, place, shown);
    await slowDown(page);
    return work(page);
  });

async function start({ browser, ours, empty }: Bench) {
  const asMember = async <Result>(
    page: Page,
    measure: (page: Page, url: string, screen: string) => Promise<Result>,
  ) => {
    await startSignedIn(page, { server: ours.url });
    return measure(page, ours.url, HOME);
  };
  const [visitor, member, bare] = await inTurn(
    RUNS,
    () => inPage(browser, 'slow', (page) => startUp(page, ours.url, '[data-testid="welcome-cta"]')),
    () => inPage(browser, 'slow', (page) => asMember(page, startUp)),
    () => inPage(browser, 'slow', (page) => startUp(page, empty.url, EMPTY.tap)),
  );
  heading("the start, against the empty app's first screen");
  ratio('welcome shown', visitor.shown, bare.shown, 1.4);
  ratio('signed in, first row', member.shown, bare.shown, 2);
  count('script until the welcome, gzip', visitor.kilobytes, 900, ' kB');
  count('script until the first row, gzip', member.kilobytes, 900, ' kB');
  count('script of the empty app, gzip', bare.kilobytes, Infinity, ' kB');
  count(
    'code run until the home stands',
    await inPage(browser, 'fast', (page) => asMember(page, codeRun)),
    2400,
    ' kB',
  );
}

async function openings({ browser, ours, empty, earlier }: Bench) {
  const open =
    (app: Sandbox, { tap, content, ...place }: Opening) =>
    () =>
      slowlyAt(browser, app, place, tap, async (page) => ({ ms: await tapToContent(page, tap, content) }));
  heading(`from a tap to its content, against ${earlier ? 'the earlier build' : 'a bare screen of the empty app'}`);
  for (const [name, opening] of Object.entries(OPENINGS)) {
    const other = earlier ? open(earlier, opening) : open(empty, { tap: EMPTY.tap, content: EMPTY.second });
    const [own, against] = await inTurn(RUNS, open(ours, opening), other);
    ratio(name, own.ms, against.ms);
  }
}

async function rows({ browser, crowded }: Bench) {
  heading(`rows, in ${DISTANCE} px of each list`);
  const counted = ([name, list]: [string, List]) =>
    inPage(browser, 'fast', async (page) => {
      await visit(page, crowded, list, list.row);
      const fromEnd = list.upwards ? await fromTheEnd(page, list) : undefined;
      return { name, list, fromEnd, ...(await rowCounts(page, list)) };
    });
  const waiting = Object.entries(LISTS);
  while (waiting.length > 0) {
    for (const { name, list, fromEnd, nodes, mounted } of await Promise.all(waiting.splice(0, AT_ONCE).map(counted))) {
      if (fromEnd !== undefined) count(`${name}: opens this far from its end`, fromEnd, 1, ' px');
      count(`${name}: nodes a row`, nodes, list.nodes ?? NODES_A_ROW);
      count(`${name}: nodes made on the way`, mounted, list.mounted ?? MOUNTED);
    }
  }
}

async function frames({ browser, ours, crowded, empty }: Bench) {
  const late = (app: Sandbox, place: Place, shown: string, work: (page: Page) => Promise<number>) => () =>
    slowlyAt(browser, app, place, shown, async (page) => ({ frames: await work(page) }));
  const plainList = late(empty, {}, EMPTY.list, (page) => scrollGaps(page, EMPTY));
  const compare = async (name: string, measure: typeof plainList) => {
    const [own, calm] = await inTurn(FRAME_RUNS, measure, plainList);
    lateFrames(name, own.frames, calm.frames);
  };
  const inTheList = (work: (page: Page) => Promise<number>) => late(ours, EVENTS, EVENTS.row, work);
  heading("late frames in ten seconds, against the empty app's plain list");
  for (const [name, list] of Object.entries(DAILY_LISTS)) {
    await compare(
      name,
      late(crowded, list, list.row, (page) => scrollGaps(page, list)),
    );
  }
  await compare('opening and pulling a sheet', inTheList(pullSheet));
  await compare('turning the ruler of a bet', inTheList(turnRuler));
  await compare(
    '200 odds a second',
    inTheList((page) => gapsDuring(page, () => burst(ours, ours.world.events))),
  );
}

async function changes({ browser, crowded }: Bench) {
  heading('rows drawn again');
  for (const [name, { list, happen, rows }] of Object.entries(CHANGES)) {
    await inPage(browser, 'fast', async (page) => {
      await watchRedraws(page);
      await visit(page, crowded, list, list.row);
      const change = () => happen(page, crowded).then(() => atRest(page));
      await change();
      const redrawn = await rowsRedrawnBy(page, list.row, change);
      if (rows > 0 && redrawn === 0) throw new Error(`Nothing was seen of ${name}.`);
      count(`by ${name}`, redrawn, rows);
    });
  }
}

export const PARTS = { start, openings, rows, frames, changes };
