import { loadavg } from 'node:os';
import { parseArgs } from 'node:util';
import { chromium } from '@playwright/test';
import { browserLaunch } from '../../e2e/browser.ts';
import { startSandbox } from '../../sandbox/server.ts';
import { refuse } from '../refuse.mjs';
import { exportEmpty, exportWeb } from '../run.mjs';
import { forgetSettings } from '../settings.mjs';
import { crowd } from './crowd/crowd.ts';
import { PARTS } from './parts.ts';
import { verdict } from './report.ts';

const USAGE = `This app against an empty one of the same libraries, in the same run, on a browser slowed four times.
  npm run bench                      every part: ${Object.keys(PARTS).join(', ')}
  npm run bench -- rows frames       some parts only
  npm run bench -- --built FOLDER    a web export that exists already, beside the empty app of an earlier run
  npm run bench -- --earlier FOLDER  the openings against another web export of this app`;

function asked() {
  const options = { built: { type: 'string' }, earlier: { type: 'string' }, help: { type: 'boolean' } } as const;
  try {
    return parseArgs({ options, allowPositionals: true });
  } catch (error) {
    return refuse(`${(error as Error).message.split('. ')[0]}.\n\n${USAGE}`);
  }
}

const { values, positionals } = asked();
if (values.help) {
  console.log(USAGE);
  process.exit();
}
const unknown = positionals.find((name) => !(name in PARTS));
if (unknown) refuse(`The bench has no part "${unknown}", only ${Object.keys(PARTS).join(', ')}.`);

forgetSettings();
// A folder of its own: somebody may build the app while this runs.
const root = values.built ?? 'dist/bench';
for (const build of values.built ? [] : [await exportWeb(root), await exportEmpty()]) {
  if (!build.ok) refuse(build.output);
}
const browser = await chromium.launch(await browserLaunch());
const apps = {
  ours: await startSandbox({ root }),
  crowded: await startSandbox({ root }),
  empty: await startSandbox({ root: 'dist/empty' }),
  earlier: values.earlier ? await startSandbox({ root: values.earlier }) : undefined,
};
crowd(apps.crowded.world);

for (const [name, part] of Object.entries(PARTS)) {
  if (positionals.length === 0 || positionals.includes(name)) await part({ browser, ...apps });
}
console.log(`\nLoad of this machine: ${loadavg()[1]?.toFixed(1)}. Times mean little while it has other work.`);
process.exitCode = verdict();
await Promise.all([browser.close(), ...Object.values(apps).map((app) => app?.stop())]);
