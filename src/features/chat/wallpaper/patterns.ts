/** The side of the square that is repeated. */
export const TILE = 400;

const steps = (first: number, step: number, count: number) =>
  Array.from({ length: count }, (_, place) => first + place * step);

const ROWS = steps(24, 48, 8);
const DOT = 3;

const dot = (x: number, y: number) =>
  `M ${x - DOT} ${y} a ${DOT} ${DOT} 0 1 0 ${2 * DOT} 0 a ${DOT} ${DOT} 0 1 0 ${-2 * DOT} 0`;

const wave = (baseline: number) =>
  steps(0, 4, TILE / 4 + 1).reduce(
    (path, x) => `${path} L ${x} ${Math.round((baseline + 12 * Math.sin((2 * Math.PI * x) / 80)) * 10) / 10}`,
    `M 0 ${baseline}`,
  );

/** Each drawn wallpaper as one path: stroked where it has a stroke, else filled. */
export const PATTERNS = new Map<string, { path: string; stroke?: number }>([
  ['dots', { path: ROWS.flatMap((y) => ROWS.map((x) => dot(x, y))).join(' ') }],
  [
    'grid',
    {
      path: steps(0, 48, 9)
        .map((at) => `M ${at} 0 V ${TILE} M 0 ${at} H ${TILE}`)
        .join(' '),
      stroke: 0.8,
    },
  ],
  ['waves', { path: ROWS.map(wave).join(' '), stroke: 1.2 }],
]);

export function opaciteDoodle(redesigned: boolean, isDark: boolean) {
  if (!redesigned) return 0.1;
  return isDark ? 0.12 : 0.07;
}
