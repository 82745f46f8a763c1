import { renderAsync } from '@resvg/resvg-js';

/** Version 5 with the lowest correction: one block, up to 106 characters, enough for the link of an authenticator app. */
const SIZE = 37;
const DATA = 108;
const CORRECTION = 26;
const ALIGNMENT = 30;
/** Correction level L with mask 0, already encoded. */
const FORMAT = 0b111011111000100;

const EXP = new Uint8Array(512);
const LOG = new Uint8Array(256);
for (let power = 0, value = 1; power < 255; power += 1) {
  EXP[power] = value;
  EXP[power + 255] = value;
  LOG[value] = power;
  value = value & 128 ? (value << 1) ^ 0x11d : value << 1;
}
const times = (a: number, b: number) => (a && b ? (EXP[(LOG[a] ?? 0) + (LOG[b] ?? 0)] ?? 0) : 0);

function correctionFor(data: number[]) {
  let divisor = [1];
  for (let root = 0; root < CORRECTION; root += 1) {
    const shifted = [...divisor, 0];
    divisor = shifted.map((value, index) => value ^ times(divisor[index - 1] ?? 0, EXP[root] ?? 0));
  }
  const rest = [...data, ...Array(CORRECTION).fill(0)];
  for (let index = 0; index < data.length; index += 1) {
    const factor = rest[index];
    divisor.forEach((value, offset) => {
      rest[index + offset] ^= times(value, factor);
    });
  }
  return rest.slice(data.length);
}

function codewords(text: string) {
  const bytes = Array.from(Buffer.from(text));
  if (bytes.length > DATA - 2) throw new Error('This text is too long for the code.');
  const bits = [0b0100, 4, bytes.length, 8, ...bytes.flatMap((byte) => [byte, 8]), 0, 4];
  let stream = '';
  for (let index = 0; index < bits.length; index += 2) {
    stream += (bits[index] ?? 0).toString(2).padStart(bits[index + 1] ?? 0, '0');
  }
  const data = stream.match(/.{8}/g)?.map((byte) => Number.parseInt(byte, 2)) ?? [];
  for (let pad = 0; data.length < DATA; pad += 1) data.push(pad % 2 ? 0x11 : 0xec);
  return [...data, ...correctionFor(data)];
}

/** The code as rows of dark (true) and light squares. */
export function qrMatrix(text: string): boolean[][] {
  const grid: (boolean | undefined)[][] = Array.from({ length: SIZE }, () => Array(SIZE).fill(undefined));
  const set = (x: number, y: number, dark: boolean) => {
    const row = grid[y];
    if (row && x >= 0 && x < SIZE) row[x] = dark;
  };
  const square = (cx: number, cy: number, reach: number, lightRings: number[]) => {
    for (let y = -reach; y <= reach; y += 1) {
      for (let x = -reach; x <= reach; x += 1) {
        set(cx + x, cy + y, !lightRings.includes(Math.max(Math.abs(x), Math.abs(y))));
      }
    }
  };
  for (let step = 0; step < SIZE; step += 1) {
    set(6, step, step % 2 === 0);
    set(step, 6, step % 2 === 0);
  }
  for (const [x, y] of [
    [3, 3],
    [SIZE - 4, 3],
    [3, SIZE - 4],
  ] as const)
    square(x, y, 4, [2, 4]);
  square(ALIGNMENT, ALIGNMENT, 2, [1]);
  for (let bit = 0; bit < 15; bit += 1) {
    const dark = ((FORMAT >> bit) & 1) === 1;
    if (bit < 6) set(8, bit, dark);
    else if (bit < 8) set(8, bit + 1, dark);
    else if (bit === 8) set(7, 8, dark);
    else set(14 - bit, 8, dark);
    if (bit < 8) set(SIZE - 1 - bit, 8, dark);
    else set(8, SIZE - 15 + bit, dark);
  }
  set(8, SIZE - 8, true);

  const bits = codewords(text).flatMap((byte) =>
    Array.from({ length: 8 }, (_, bit) => ((byte >> (7 - bit)) & 1) === 1),
  );
  let next = 0;
  for (let right = SIZE - 1; right > 0; right -= 2) {
    if (right === 6) right = 5;
    for (let step = 0; step < SIZE; step += 1) {
      const upwards = ((right + 1) & 2) === 0;
      const y = upwards ? SIZE - 1 - step : step;
      for (const x of [right, right - 1]) {
        if (grid[y]?.[x] !== undefined) continue;
        const dark = bits[next] ?? false;
        next += 1;
        set(x, y, dark !== ((x + y) % 2 === 0));
      }
    }
  }
  return grid.map((row) => row.map(Boolean));
}

/** The code as a picture that a page can show at once. */
export async function qrPicture(text: string) {
  const squares = qrMatrix(text).flatMap((row, y) =>
    row.flatMap((dark, x) => (dark ? [`M${x + 2} ${y + 2}h1v1h-1Z`] : [])),
  );
  const side = SIZE + 4;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${side * 8}" height="${side * 8}" viewBox="0 0 ${side} ${side}"
    shape-rendering="crispEdges"><rect width="100%" height="100%" fill="#fff"/><path d="${squares.join('')}"/></svg>`;
  const image = await renderAsync(svg, { font: { loadSystemFonts: false } });
  return `data:image/png;base64,${image.asPng().toString('base64')}`;
}
