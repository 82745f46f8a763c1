// Writes the glyphs that src/ui/icon/names.ts names, one table a weight: `npx node tools/icons.ts`.
import { execFileSync } from 'node:child_process';
import { copyFileSync, readFileSync, writeFileSync } from 'node:fs';
import { ICONS } from '#/ui/icon/names';

const set = new URL('../node_modules/@phosphor-icons/core/assets/', import.meta.url);
const target = new URL('../src/ui/icon/', import.meta.url);

type Point = readonly [number, number];

/** A line with round ends. Every outline turns the same way, so that none cuts a hole where they overlap. */
function bar([x1, y1]: Point, [x2, y2]: Point, half: number) {
  const length = Math.hypot(x2 - x1, y2 - y1);
  const dx = (-(y2 - y1) / length) * half;
  const dy = ((x2 - x1) / length) * half;
  const end = `A${half} ${half} 0 0 0 `;
  return `M${x1 + dx} ${y1 + dy}L${x2 + dx} ${y2 + dy}${end}${x2 - dx} ${y2 - dy}L${x1 - dx} ${y1 - dy}${end}${x1 + dx} ${y1 + dy}Z`;
}

/** Two arrows that take over from each other: the set has none, and the app's reposts are told apart by them. */
function repost(half: number, solid: boolean) {
  return [1, -1]
    .map((side) => {
      const turned = (x: number, y: number): Point => [128 + side * (x - 128), 128 + side * (y - 128)];
      const at = (x: number, y: number) => turned(x, y).join(' ');
      const arc = (radius: number, sweep: number) => `A${radius} ${radius} 0 0 ${sweep} `;
      const stem = [
        `M${at(64 - half, 72)}L${at(64 - half, 168)}${arc(24 + half, 0)}${at(88, 192 + half)}L${at(136, 192 + half)}`,
        `${arc(half, 0)}${at(136, 192 - half)}L${at(88, 192 - half)}${arc(24 - half, 1)}${at(64 + half, 168)}`,
        `L${at(64 + half, 72)}${arc(half, 0)}${at(64 - half, 72)}Z`,
      ].join('');
      const [left, tip, right] = [turned(32, 104), turned(64, 72), turned(96, 104)];
      const head = bar(left, tip, half) + bar(tip, right, half);
      return stem + head + (solid ? `${bar(left, right, half)}M${left}L${right}L${tip}Z` : '');
    })
    .join('')
    .replace(/-?\d+\.\d+/g, (number) => String(Number(Number(number).toFixed(2))));
}

const WEIGHTS = {
  regular: { ending: '', own: { repost: repost(8, false) } },
  fill: { ending: '-fill', own: { repost: repost(8, true) } },
  bold: { ending: '-bold', own: { repost: repost(12, false) } },
};

function outline(weight: keyof typeof WEIGHTS, glyph: string): string {
  const { ending, own } = WEIGHTS[weight];
  if (glyph in own) return own[glyph as keyof typeof own];
  const svg = readFileSync(new URL(`${weight}/${glyph}${ending}.svg`, set), 'utf8');
  const paths = [...svg.matchAll(/ d="([^"]+)"/g)].map((found) => found[1]);
  if (paths.length !== 1 || !svg.includes('viewBox="0 0 256 256"')) throw new Error(`${glyph} is no single path`);
  return paths.join('');
}

const glyphs = [...new Set(Object.values(ICONS))].sort();
for (const weight of Object.keys(WEIGHTS) as (keyof typeof WEIGHTS)[]) {
  const lines = glyphs.map((glyph) => `  '${glyph}': '${outline(weight, glyph)}',\n`);
  const text = `// Written by tools/icons.ts from Phosphor Icons, whose licence lies beside.
import type { Glyph } from './names';

export const ${weight.toUpperCase()}: Readonly<Record<Glyph, string>> = {\n${lines.join('')}};\n`;
  writeFileSync(new URL(`${weight}.ts`, target), text);
  console.log(`${weight}.ts ${glyphs.length} glyphs, ${text.length} bytes`);
}
copyFileSync(new URL('../LICENSE', set), new URL('LICENSE', target));
execFileSync('npx', ['biome', 'format', '--write', 'src/ui/icon'], { stdio: 'inherit' });
