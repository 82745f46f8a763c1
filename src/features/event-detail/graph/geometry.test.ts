/*
 * Pins down the graph's pure geometry with worked numbers, above all at the edges: empty lists,
 * ties, crowded tags and narrow plots.
 */
import {
  abscissesDuTemps,
  chemin,
  codeEnTete,
  echelleDuMarche,
  etiquetteDeDate,
  indexProcheDe,
  niveauxSansHeurt,
  placerNiveaux,
  placerNotes,
} from './geometry';

// For 97 and 99 the scale starts as 90 to 100; the top can't rise, so the bottom drops to 60 to
// reach the least span of 40.
test.each<[shares: number[], bas: number, haut: number]>([
  [[], 30, 70],
  [[50], 30, 70],
  [[48, 52], 30, 70],
  [[2, 5], 0, 40],
  [[1, 3], 0, 40],
  [[97, 99], 60, 100],
  [[10, 90], 0, 100],
  [[0, 100], 0, 100],
])('the scale of %j goes from %d to %d', (shares, bas, haut) => {
  expect(echelleDuMarche(shares)).toEqual({ bas, haut });
});

test('the leader is the first of those with the highest last share', () => {
  const series = [45, 55, 55].map((part, index) => ({ code: `${index}`, parts: [60 - index, part] }));
  expect(codeEnTete(series)).toBe('1');
  expect(codeEnTete(series, 0)).toBe('0');
  expect(codeEnTete([{ code: 'A', parts: [] }])).toBeNull();
});

// Moments that are all equal have no span to divide by and are spread evenly; a single one stands
// at the right edge.
test.each<[instants: number[], xs: number[]]>([
  [[], []],
  [[7], [100]],
  [
    [5, 5, 5],
    [0, 50, 100],
  ],
  [
    [0, 10, 40],
    [0, 25, 100],
  ],
])('moments %j stand at %j', (instants, xs) => {
  expect(abscissesDuTemps(instants, 100)).toEqual(xs);
});

// 50 is 10 away from both 40 and 60, and a tie goes to the later.
test('the point nearest to the finger, the later of two', () => {
  expect(indexProcheDe(50, [0, 40, 60, 100])).toBe(2);
  expect(indexProcheDe(-20, [0, 40])).toBe(0);
  expect(indexProcheDe(50, [])).toBe(0);
});

test('a path is short and whole', () => {
  expect(chemin([0, 35.46, 120], [130, 80.25, 60])).toBe('M0,130 L35.5,80.3 L120,60');
});

// In the last case the lowest tag would end at 182, so all move up by 26 and the top one stops at
// 0.
test.each<[centres: number[], tops: number[]]>([
  [
    [50, 55],
    [40, 62],
  ],
  [
    [55, 50],
    [62, 40],
  ],
  [[150], [136]],
  [
    [150, 150, 20],
    [114, 136, 0],
  ],
])('level tags centred on %j get the tops %j', (centres, tops) => {
  expect(placerNiveaux(centres, 0, 156)).toEqual(tops);
});

test.each<[x: number, plot: number, isLast: boolean, gauche: number, largeur: number]>([
  [3, 260, false, 0, 58],
  [130, 260, false, 101, 58],
  [260, 260, true, 178, 82],
  [20, 40, false, 0, 40],
])('the date under a cursor at %d of %d stays inside the plot', (x, plot, isLast, gauche, largeur) => {
  expect(etiquetteDeDate(x, plot, '14:05', isLast)).toEqual({ gauche, largeur });
});

test('notes never cover each other: the first keeps its text, the next shrink, then go', () => {
  const largeurs = [80, 24];
  const at = (...xs: number[]) =>
    placerNotes(
      xs.map((x) => ({ x, largeurs })),
      260,
    );
  expect(at(100, 200)).toEqual([
    { gauche: 60, largeur: 80 },
    { gauche: 160, largeur: 80 },
  ]);
  // It slides aside before it gives up its text.
  expect(at(255, 160, 158)).toEqual([{ gauche: 180, largeur: 80 }, { gauche: 96, largeur: 80 }, null]);
  expect(at(130, 140)).toEqual([{ gauche: 90, largeur: 80 }, null]);
  // Between 100 and 180 a note of 80 has no room for its margins of 4, so the narrow one is taken.
  expect(at(60, 220, 140)[2]).toEqual({ gauche: 128, largeur: 24 });
});

test('among many lines, a level that would be pushed off its own is left out', () => {
  // 76 stays although 66 is only 10 away, because 66 was itself left out.
  const levels = [60, 66, 76, 128, 130].map((y) => ({ y }));
  expect(niveauxSansHeurt(levels).map(({ y }) => y)).toEqual([60, 76, 128]);
});
