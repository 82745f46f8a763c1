import type { PredictorProgress } from './tierQueries';

export const NOMBRE_DE_PALIERS = 17;

interface LectureDePalier {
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
  const ratio = Number.isFinite(progressRatio) ? Math.min(1, Math.max(0, progressRatio)) : 0;
  const prochain =
    nextTier && niveau < NOMBRE_DE_PALIERS
      ? {
          nom: nomDePalier(nextTier.name),
          seuil: nextTier.minScore,
          restant: Math.max(0, nextTier.minScore - points),
          ratio,
        }
      : null;
  return { niveau, nom: nomDePalier(currentTier.name), points, prochain };
}
