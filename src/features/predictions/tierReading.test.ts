import type { PredictorProgress } from './records';
import { lecturePalier, nomDePalier } from './tierReading';

const tier = (level: number, minScore: number, name = `Palier ${level}`) => ({ level, name, minScore, maxScore: null });
const progress = (change: Partial<PredictorProgress>) => ({
  currentTier: tier(6, 200),
  nextTier: tier(7, 500),
  score: 300,
  progressRatio: 0.4,
  ...change,
});

test.each([
  [{ score: 234.5 }, { points: 235, prochain: { restant: 265, ratio: 0.4 } }],
  [
    { score: -3, progressRatio: -0.2 },
    { points: 0, prochain: { restant: 500, ratio: 0 } },
  ],
  [
    { score: 499.6, progressRatio: 1.4 },
    { points: 500, prochain: { restant: 0, ratio: 1 } },
  ],
  [{ progressRatio: Number.NaN }, { prochain: { ratio: 0 } }],
  [{ currentTier: tier(17, 9000) }, { niveau: 17, prochain: null }],
  [{ nextTier: null }, { prochain: null }],
])('%j reads %j', (change, read) => {
  expect(lecturePalier(progress(change))).toMatchObject(read);
});

test.each([
  ['  Grand Oracle  Étoilé ', 'Grand oracle  étoilé'],
  ['Maître VIP', 'Maître VIP'],
  ['Plan B', 'Plan b'],
  ['Club 100', 'Club 100'],
  ['', ''],
])('%j is shown as %j', (served, shown) => {
  expect(nomDePalier(served)).toBe(shown);
});
