// The whole name: the sandbox runs this file too, and Node doesn't find a neighbour without its ending.
import { errorCorrection } from '#/features/sharing/playerCard/qrCorrection';

type QrLevel = 'M' | 'H';

/** Correction bytes a block, and blocks, by version from 1 on. */
const CAPACITY = {
  M: {
    format: 0,
    correction: [10, 16, 26, 18, 24, 16, 18, 22, 22, 26, 30, 22, 22, 24, 24, 28],
    blocks: [1, 1, 1, 2, 2, 4, 4, 4, 5, 5, 5, 8, 9, 9, 10, 10],
  },
  H: {
    format: 2,
    correction: [17, 28, 22, 16, 22, 28, 26, 26, 24, 28, 24, 28, 22, 24, 24, 30],
    blocks: [1, 1, 2, 4, 4, 4, 5, 6, 8, 8, 11, 11, 16, 16, 18, 16],
  },
} as const;

const BYTE_MODE = 4;
const FILLERS = [0xec, 0x11];
const MASKS: readonly ((x: number, y: number) => boolean)[] = [
  (x, y) => (x + y) % 2 === 0,
  (_, y) => y % 2 === 0,
  (x) => x % 3 === 0,
  (x, y) => (x + y) % 3 === 0,
  (x, y) => (Math.floor(x / 3) + Math.floor(y / 2)) % 2 === 0,
  (x, y) => ((x * y) % 2) + ((x * y) % 3) === 0,
  (x, y) => (((x * y) % 2) + ((x * y) % 3)) % 2 === 0,
  (x, y) => (((x + y) % 2) + ((x * y) % 3)) % 2 === 0,
];

interface Version {
  number: number;
  size: number;
  /** Bytes a code of this size holds in all, correction included. */
  total: number;
  correction: number;
  blocks: number;
}

const bytesOf = (text: string) =>
  (encodeURIComponent(text).match(/%..|./g) ?? []).map((part) =>
    part.length > 1 ? Number.parseInt(part.slice(1), 16) : part.charCodeAt(0),
  );

/** Places of the small squares that hold the pattern straight, on either axis. */
function alignments(version: number, size: number): number[] {
  if (version === 1) return [];
  const count = Math.floor(version / 7) + 2;
  const step = 2 * Math.ceil((version * 4 + 4) / (count * 2 - 2));
  return [6, ...Array.from({ length: count - 1 }, (_, index) => size - 7 - step * (count - 2 - index))];
}

function bytesIn(version: number) {
  const bits = (16 * version + 128) * version + 64;
  if (version === 1) return Math.floor(bits / 8);
  const count = Math.floor(version / 7) + 2;
  return Math.floor((bits - (25 * count - 10) * count + 55 - (version >= 7 ? 36 : 0)) / 8);
}

const countBits = (version: number) => (version < 10 ? 8 : 16);

function smallestVersion(length: number, level: QrLevel): Version {
  const { correction, blocks } = CAPACITY[level];
  for (const [index, each] of correction.entries()) {
    const number = index + 1;
    const version = {
      number,
      size: 17 + 4 * number,
      total: bytesIn(number),
      correction: each,
      blocks: blocks[index] ?? 1,
    };
    const room = version.total - version.blocks * each;
    if (Math.ceil((4 + countBits(number)) / 8) + length <= room) return version;
  }
  throw new Error('This text is too long for a code.');
}

function contentOf(bytes: number[], { number, total, correction, blocks }: Version) {
  const room = total - blocks * correction;
  const fields = [[BYTE_MODE, 4], [bytes.length, countBits(number)], ...bytes.map((byte) => [byte, 8]), [0, 4]];
  const bits = fields.map(([value = 0, width = 0]) => value.toString(2).padStart(width, '0')).join('');
  const content = (bits.match(/.{8}/g) ?? []).map((byte) => Number.parseInt(byte, 2));
  for (let filler = 0; content.length < room; filler += 1) content.push(FILLERS[filler % 2] ?? 0);
  return content;
}

/** Cuts the content into blocks with a correction each, and deals them out byte by byte. */
function codewords(content: number[], { total, correction, blocks }: Version) {
  const short = Math.floor(total / blocks) - correction;
  const firstLong = blocks - (total % blocks);
  let from = 0;
  const parts = Array.from({ length: blocks }, (_, index) => {
    const data = content.slice(from, from + short + (index >= firstLong ? 1 : 0));
    from += data.length;
    return { data, check: errorCorrection(data, correction) };
  });
  const dealt = (pick: (part: (typeof parts)[number]) => number[], longest: number) =>
    Array.from({ length: longest }, (_, index) => parts.flatMap((part) => pick(part)[index] ?? [])).flat();
  return [...dealt(({ data }) => data, short + 1), ...dealt(({ check }) => check, correction)];
}

/** What is left of a division, as the code protects its own description. */
function withRemainder(value: number, divisor: number, width: number) {
  let rest = value;
  for (let step = 0; step < width; step += 1) rest = (rest << 1) ^ ((rest >> (width - 1)) * divisor);
  return (value << width) | rest;
}

class Grid {
  readonly size: number;
  readonly dark: boolean[][];
  readonly fixed: boolean[][];

  constructor(size: number) {
    this.size = size;
    this.dark = Array.from({ length: size }, () => Array(size).fill(false));
    this.fixed = Array.from({ length: size }, () => Array(size).fill(false));
  }

  set(x: number, y: number, dark: boolean) {
    const [row, held] = [this.dark[y], this.fixed[y]];
    if (!row || !held || x < 0 || x >= this.size) return;
    row[x] = dark;
    held[x] = true;
  }

  /** Rings around a centre, of which some are light. */
  square(centreX: number, centreY: number, reach: number, light: readonly number[]) {
    for (let y = -reach; y <= reach; y += 1) {
      for (let x = -reach; x <= reach; x += 1) {
        this.set(centreX + x, centreY + y, !light.includes(Math.max(Math.abs(x), Math.abs(y))));
      }
    }
  }
}

function drawPatterns(grid: Grid, version: number) {
  const last = grid.size - 1;
  for (let step = 0; step <= last; step += 1) {
    grid.set(6, step, step % 2 === 0);
    grid.set(step, 6, step % 2 === 0);
  }
  grid.square(3, 3, 4, [2, 4]);
  grid.square(last - 3, 3, 4, [2, 4]);
  grid.square(3, last - 3, 4, [2, 4]);
  const places = alignments(version, grid.size);
  const end = last - 6;
  for (const y of places) {
    for (const x of places) {
      const onFinder = (x === 6 && (y === 6 || y === end)) || (x === end && y === 6);
      if (!onFinder) grid.square(x, y, 2, [1]);
    }
  }
  if (version < 7) return;
  const bits = withRemainder(version, 0x1f25, 12);
  for (let bit = 0; bit < 18; bit += 1) {
    const dark = ((bits >> bit) & 1) === 1;
    const [near, far] = [Math.floor(bit / 3), last - 10 + (bit % 3)];
    grid.set(far, near, dark);
    grid.set(near, far, dark);
  }
}

function drawFormat(grid: Grid, level: QrLevel, mask: number) {
  const bits = withRemainder((CAPACITY[level].format << 3) | mask, 0x537, 10) ^ 0x5412;
  const { size } = grid;
  for (let bit = 0; bit < 15; bit += 1) {
    const dark = ((bits >> bit) & 1) === 1;
    if (bit < 6) grid.set(8, bit, dark);
    else if (bit < 8) grid.set(8, bit + 1, dark);
    else if (bit === 8) grid.set(7, 8, dark);
    else grid.set(14 - bit, 8, dark);
    if (bit < 8) grid.set(size - 1 - bit, 8, dark);
    else grid.set(8, size - 15 + bit, dark);
  }
  grid.set(8, size - 8, true);
}

/** The free places, two columns at a time from the right, up and down in turn. */
function freePlaces({ size, fixed }: Grid) {
  const places: [number, number][] = [];
  for (let right = size - 1; right > 0; right -= 2) {
    if (right === 6) right = 5;
    const upwards = ((right + 1) & 2) === 0;
    for (let step = 0; step < size; step += 1) {
      const y = upwards ? size - 1 - step : step;
      for (const x of [right, right - 1]) if (!fixed[y]?.[x]) places.push([x, y]);
    }
  }
  return places;
}

/** Long runs and blocks of one colour are hard to read. */
function clumps(rows: boolean[][]) {
  const runs = (lines: boolean[][]) =>
    lines
      .flatMap(
        (line) =>
          line
            .map((dark) => (dark ? '1' : '0'))
            .join('')
            .match(/1{5,}|0{5,}/g) ?? [],
      )
      .reduce((sum, run) => sum + run.length - 2, 0);
  const columns = rows.map((_, x) => rows.map((row) => row[x] ?? false));
  let blocks = 0;
  rows.forEach((row, y) => {
    row.forEach((dark, x) => {
      const next = rows[y + 1];
      if (row[x + 1] === dark && next?.[x] === dark && next[x + 1] === dark) blocks += 3;
    });
  });
  return runs(rows) + runs(columns) + blocks;
}

/** A text as the rows of dark (true) and light squares that a camera reads. Fails when the text is too long. */
export function qrMatrix(text: string, level: QrLevel): boolean[][] {
  const bytes = bytesOf(text);
  const version = smallestVersion(bytes.length, level);
  const grid = new Grid(version.size);
  drawPatterns(grid, version.number);
  drawFormat(grid, level, 0);
  const places = freePlaces(grid);
  const stream = codewords(contentOf(bytes, version), version);
  const candidates = MASKS.map((isTurned, mask) => {
    drawFormat(grid, level, mask);
    const rows = grid.dark.map((row) => [...row]);
    places.forEach(([x, y], index) => {
      const dark = (((stream[index >> 3] ?? 0) >> (7 - (index & 7))) & 1) === 1;
      const row = rows[y];
      if (row) row[x] = dark !== isTurned(x, y);
    });
    return { rows, score: clumps(rows) };
  });
  return candidates.reduce((best, one) => (one.score < best.score ? one : best)).rows;
}
