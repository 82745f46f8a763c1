import { clamp01 } from '#/core/clamp01';
import type { PredictorProgress, PredictorTier } from './records';

export const NOMBRE_DE_PALIERS = 17;
/** Only quoted: the server enforces it. */
export const PRONOSTICS_POUR_GARDER_SON_PALIER = 10;
/** What each factor weighs in the score, in percent and in the order of display. */
export const POIDS_DES_FACTEURS = { precision: 50, volume: 30, regularite: 20 };

export interface LectureDePalier {
  niveau: number;
  nom: string;
  points: number;
  /** Null at the top. */
  prochain: { nom: string; seuil: number; restant: number; ratio: number } | null;
}

const estSigle = (word: string) => word.length > 1 && word === word.toLocaleUpperCase('fr');

const minuscule = (word: string) => (estSigle(word) ? word : word.charAt(0).toLocaleLowerCase('fr') + word.slice(1));

/** Tier names come with a capital on each word; French has one on the first alone. */
export function nomDePalier(name: string): string {
  const [first = '', ...rest] = name.trim().split(/(\s+)/);
  return first + rest.map(minuscule).join('');
}

/** What screens show of a predictor's progress. Needs the tier that the member holds. */
export function lecturePalier({
  score,
  currentTier,
  nextTier,
  progressRatio,
}: PredictorProgress & Required<Pick<PredictorProgress, 'currentTier'>>): LectureDePalier {
  const points = Math.max(0, Math.round(score));
  const niveau = currentTier.level;
  const prochain =
    nextTier && niveau < NOMBRE_DE_PALIERS
      ? {
          nom: nomDePalier(nextTier.name),
          seuil: nextTier.minScore,
          restant: Math.max(0, nextTier.minScore - points),
          ratio: Number.isFinite(progressRatio) ? clamp01(progressRatio) : 0,
        }
      : null;
  return { niveau, nom: nomDePalier(currentTier.name), points, prochain };
}

/** The same for a query's answer, which may hold no tier. */
export const palierDe = (progress: PredictorProgress | null | undefined) =>
  progress?.currentTier ? lecturePalier({ ...progress, currentTier: progress.currentTier }) : null;

export const parNiveau = (tiers: readonly PredictorTier[]) => [...tiers].sort((one, other) => one.level - other.level);
