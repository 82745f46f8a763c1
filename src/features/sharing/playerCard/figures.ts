import type { PredictorProgress } from '#/features/predictions/records';
import { palierDe } from '#/features/predictions/tierReading';

/** A figure that nobody knows, which isn't the same as 0. */
export const INCONNU = '—';

/** What the card shows of a predictor's progress. */
export function figuresDePalier(progress: PredictorProgress | null | undefined) {
  const lecture = palierDe(progress);
  if (!lecture) return { palier: null, points: null };
  const { niveau, nom, points, prochain } = lecture;
  return { palier: { niveau, nom }, points: { points, seuil: prochain?.seuil ?? null, ratio: prochain?.ratio ?? 1 } };
}
