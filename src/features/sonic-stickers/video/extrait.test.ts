/*
 * Checks the arithmetic of the extract, the zoom window, the drag and the refusal of a video with
 * plain numbers, without drawing anything. The rows sit on the limits themselves or just past
 * them, so a changed rounding, limit or order of checks shows up as one failing row. Times are in
 * milliseconds unless a function answers in seconds.
 */
import { refusDeLaVideo, type VideoChoisie } from './chosenVideo';
import {
  bornerDebut,
  bornerFin,
  deplacerExtrait,
  etatDeLExtrait,
  extraitParDefaut,
  fonduBorne,
  parametresDEnvoi,
  pasFin,
} from './extrait';
import { dragged } from './filmstrip/dragModel';
import { tempsDansLaFenetre, tempsDeX, vueSuivante } from './vueDeBande';

const span = (debutMs: number, finMs: number) => ({ debutMs, finMs });

// The grid rounds first and the bounds have the last word, so a result may be off the grid: an end
// at 10 030 less the longest 6000 puts the start at 4030. A video's own end attracts within half a
// step: 9981 lands on 10 030, but 9979 is rounded to 10 000.
test.each([
  [bornerDebut(2740, 3000), 2500],
  [bornerDebut(250, 9000), 3000],
  [bornerDebut(0, 10_030), 4030],
  [bornerDebut(300, 400), 0],
  [bornerFin(9981, 5000, 10_030), 10_030],
  [bornerFin(9979, 5000, 10_030), 10_000],
  [bornerFin(12_000, 4000, 20_000), 10_000],
  [bornerFin(0, 0, 400), 400],
  [pasFin(span(5000, 10_030), -1, 10_030).finMs, 9900],
  [pasFin(span(5000, 9900), 1, 10_030).finMs, 10_030],
  [deplacerExtrait(span(1000, 4000), 7260, 9000), span(6000, 9000)],
  [deplacerExtrait(span(1000, 4000), -1449, 9000), span(0, 3000)],
  [extraitParDefaut(999.6), span(0, 1000)],
  [extraitParDefaut(Number.POSITIVE_INFINITY), span(0, 0)],
  [fonduBorne(0.5, span(0, 777)), 0.389],
  [parametresDEnvoi(span(1500, 7500), 7500), { startTime: 1.5 }],
  [parametresDEnvoi(span(0, 6000), 10_000), { endTime: 6 }],
  [tempsDeX(-5, span(2000, 4000), 100), 2000],
  [tempsDansLaFenetre(10, 3000, span(2000, 4000), 100), 3200],
])('an extract stays on the grid and within its bounds: case %#', (got, expected) => {
  expect(got).toEqual(expected);
});

// The first check that fails gives the answer, so 6000 to 9100 is outside a video of 9000 although
// its length is allowed. An unknown duration, NaN, must count as too short.
test.each([
  [span(0, 400), 400, 'video_trop_courte'],
  [span(0, 500), Number.NaN, 'video_trop_courte'],
  [span(6000, 9100), 9000, 'hors_video'],
  [span(0, 499), 9000, 'trop_court'],
  [span(0, 6001), 9000, 'trop_long'],
  [span(0, 6000), 9000, 'ok'],
])('%j of %p ms is %s', (extrait, dureeMs, state) => {
  expect(etatDeLExtrait(extrait, dureeMs)).toBe(state);
});

// A view that moves is centred on the extract, then pushed back inside the video: 38 000 to 40 000
// would centre on 33 000 to 45 000, and gives 28 000 to 40 000. An extract that touches the view's
// edge moves it, unless the video ends there too.
test.each([
  [span(0, 40_000), span(18_000, 24_000), 40_000, span(15_000, 27_000)],
  [span(0, 40_000), span(38_000, 40_000), 40_000, span(28_000, 40_000)],
  [span(15_500, 27_500), span(16_500, 21_000), 40_000, span(15_500, 27_500)],
  [span(15_500, 27_500), span(15_500, 20_500), 40_000, span(12_000, 24_000)],
  [span(0, 12_000), span(0, 3000), 40_000, span(0, 12_000)],
  [span(0, 12_000), span(0, 3000), 15_000, span(0, 15_000)],
])('the zoom window %j follows the extract %j only when it has to', (vue, extrait, dureeMs, next) => {
  expect(vueSuivante(vue, extrait, dureeMs, true)).toEqual(next);
});

test.each([
  ['debut', 20, span(4500, 7000), span(4500, 7000)],
  // 32 points past the shortest extract are drawn as 5.5.
  ['debut', 132, span(6500, 7000), span(6637.5, 7000)],
  ['debut', -72, span(3000, 7000), span(2862.5, 7000)],
  ['fin', 1, span(4000, 7000), span(4000, 7025)],
  ['fin', 112, span(4000, 9000), span(4000, 9137.5)],
  ['corps', 41, span(5000, 8000), span(5025, 8025)],
  ['corps', 112, span(6000, 9000), span(6137.5, 9137.5)],
] as const)('%s dragged by %i points keeps to the view, and gives way a little', (poignee, travel, held, painted) => {
  const from = { held: span(4000, 7000), painted: span(4000, 7000) };
  const pose = dragged(poignee, from, travel, { vue: span(3000, 9000), dureeMs: 20_000, parDp: 25 });
  // The held extract must match exactly, while the painted one comes from fractions and is only
  // compared closely.
  expect(pose).toEqual({ held, painted: span(expect.closeTo(painted.debutMs), expect.closeTo(painted.finMs)) });
});

// Exactly 5 MiB and 500 ms still pass. With several faults the format is named before the weight,
// and the weight before the duration; the last row passes the weight only because the phone's
// limit is higher.
test.each<[Partial<VideoChoisie>, boolean, string | null]>([
  [{}, false, null],
  [{ mimeType: 'VIDEO/MP4', poids: 5_242_880, dureeMs: 500 }, false, null],
  [{ mimeType: 'video/x-matroska', poids: 9e9 }, false, 'format'],
  [{ poids: 5_242_881, dureeMs: 400 }, false, 'trop_lourde'],
  [{ poids: 5_242_881, dureeMs: 400 }, true, 'trop_courte'],
])('a video with %j, converted on the phone: %p, is refused as %p', (facts, surTelephone, refusal) => {
  // Nothing is known of this video, and its zero duration must not be taken for a short one: the
  // first row expects no refusal.
  const unknown = { uri: 'v', dureeMs: 0, fileName: null, mimeType: null, largeur: 0, hauteur: 0, poids: null };
  expect(refusDeLaVideo({ ...unknown, ...facts }, surTelephone)).toBe(refusal);
});
