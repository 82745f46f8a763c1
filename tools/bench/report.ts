import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

const over: string[] = [];

const columns = (name: string, value: string, remark: string) =>
  console.log(`  ${name.padEnd(50)}${value.padStart(9)}  ${remark}`);

export const heading = (title: string) => console.log(`\n${title}`);

/** A count or a size: the same on every machine, so one over its figure fails the run. */
export function count(name: string, value: number, most = Infinity, unit = '') {
  const isOver = Math.round(value) > most;
  if (isOver) over.push(name);
  columns(name, `${Math.round(value)}${unit}`, most === Infinity ? '' : `at most ${most}${isOver ? '  OVER' : ''}`);
}

/** A time says something only beside another one of the same run. */
export function ratio(name: string, own: number, other: number, aim?: number) {
  const times = `${Math.round(own)} against ${Math.round(other)} ms`;
  columns(name, `× ${(own / other).toFixed(2)}`, aim ? `${times}, aim × ${aim}` : times);
}

const KNOWN = '.cache/bench/lateFrames.json';
const GROWN = 1.5;
const slower: string[] = [];

function readKnown(): Record<string, number> {
  try {
    return JSON.parse(readFileSync(KNOWN, 'utf8'));
  } catch {
    return {};
  }
}

/**
 * Late frames depend on the machine, so they fail no run. For each one of the empty app's list they may not become half
 * as many again as in the last run here; the figure from before stays then, and so does the warning.
 */
export function lateFrames(name: string, own: number, calm: number) {
  const known = readKnown();
  const [before, now] = [known[name], own / Math.max(1, calm)];
  const hasGrown = before !== undefined && now > GROWN * Math.max(1, before);
  if (hasGrown) slower.push(name);
  else {
    mkdirSync(dirname(KNOWN), { recursive: true });
    writeFileSync(KNOWN, JSON.stringify({ ...known, [name]: now }));
  }
  columns(name, own.toFixed(1), `against ${calm.toFixed(1)}${hasGrown ? '  GROWN' : ''}`);
}

export function verdict() {
  if (slower.length) console.log(`\nWarning: half as many late frames again as before: ${slower.join('; ')}.`);
  console.log(over.length ? `\nOver its figure: ${over.join('; ')}.` : '\nEvery count and size is within its figure.');
  return over.length ? 1 : 0;
}
