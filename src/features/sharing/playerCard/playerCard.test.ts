import { createHash } from 'node:crypto';
import { lienDuQr, lienLisible, moisDArrivee } from '#/core/links/cardWords';
import { cheminDesPoints } from '#/ui/qr/qrDots';
import { qrMatrix } from '#/ui/qr/qrMatrix';
import { arcDuCran, tailleDuPseudo } from './cardGeometry';

test.each([
  ['douzelettres', 44],
  ['douzelettres🎲', 36],
  ['seizelettresici_', 36],
  ['dixseptlettresici', 28],
])('%s is written in %i points', (pseudo, size) => {
  expect(tailleDuPseudo(pseudo)).toBe(size);
});

test.each([
  [0, 'M109.59 3.06A103 103 0 0 1 139.83 8.72'],
  [8, 'M121.38 207.85A103 103 0 0 1 90.62 207.85'],
  [16, 'M72.17 8.72A103 103 0 0 1 102.41 3.06'],
])('notch %i runs clockwise: %s', (notch, path) => {
  expect(arcDuCran(notch)).toBe(path);
});

test('links are written for eyes and for cameras', () => {
  expect(lienLisible('HTTPS://www.zebrolan.example/user/1/')).toBe('www.zebrolan.example/user/1');
  expect(lienDuQr('https://z.example/user/1')).toBe('https://z.example/user/1?ami=1');
  expect(lienDuQr('https://z.example/user/1?a=2')).toBe('https://z.example/user/1?a=2&ami=1');
  expect([moisDArrivee('2026-03-09T10:00:00Z', 'fr'), moisDArrivee('hier', 'fr')]).toEqual(['mars 2026', null]);
});

const fingerprint = (rows: boolean[][]) =>
  createHash('sha256')
    .update(rows.map((row) => row.map(Number).join('')).join('\n'))
    .digest('hex')
    .slice(0, 16);

// Each of these was read back by a decoder.
test.each([
  ['ZUV été', 'H', 25, 'ae32f42cd4823827'],
  ['https://www.zebrolan.example/user/0a1b2c3d-1111-2222-3333-444455556666?ami=1', 'H', 49, '86a530e3f870537f'],
  ['x'.repeat(190), 'M', 57, '871da1e0761ad5fb'],
] as const)('%s becomes a code of level %s and %i squares a side', (text, level, side, expected) => {
  const rows = qrMatrix(text, level) ?? [];
  expect([rows.length, fingerprint(rows)]).toEqual([side, expected]);
});

test('a text that no code holds is refused', () => {
  expect(qrMatrix('x'.repeat(2000), 'H')).toBeNull();
});

test('a dot stands for each dark square outside the corners and the middle', () => {
  const dark = Array.from({ length: 25 }, () => Array<boolean>(25).fill(true));
  const dots = (hole: number) => cheminDesPoints(dark, hole).match(/M[\d.]+ [\d.]+/g) ?? [];
  expect(dots(0)).toHaveLength(25 * 25 - 3 * 64);
  expect(dots(0)).toContain('M10.07 9.5');
  expect(dots(1.2)).toHaveLength(25 * 25 - 3 * 64 - 5);
});
