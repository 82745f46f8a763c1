import { instantDe, JOUR } from '#/core/format/dates';
import { SCORE_EXACT_DES_AUTRES } from '#/features/predictions/profileChoices';
import type { PredictorLeaderboardRow as Ligne, MaPosition, Periode } from '#/features/predictions/records';

export const PERIODES = ['week', 'month', 'season', 'all_time'] as const satisfies Periode[];
/** The last one listed until the member asks for everybody. */
export const DERNIER_RANG_MONTRE = 11;

export const lirePeriode = (value: unknown) => PERIODES.find((periode) => periode === value);

export const periodeEffective = (choisie: Periode | undefined, sansSaison: boolean): Periode =>
  choisie ?? (sansSaison ? 'all_time' : 'season');

export type Podium = Record<'premier' | 'deuxieme' | 'troisieme', Ligne | null>;

const auRang = (lignes: readonly Ligne[], rang: number) => lignes.find(({ rank }) => rank === rang) ?? null;

export function podiumEtSuite(lignes: readonly Ligne[]): { podium: Podium; suite: Ligne[] } {
  return {
    podium: { premier: auRang(lignes, 1), deuxieme: auRang(lignes, 2), troisieme: auRang(lignes, 3) },
    suite: lignes.filter(({ rank }) => rank > 3).sort((one, other) => one.rank - other.rank),
  };
}

export const joueurDevant = (lignes: readonly Ligne[], monRang: number | null) =>
  monRang === null || monRang <= 1 ? null : auRang(lignes, monRang - 1);

export const scoreMontre = ({ isMe }: Ligne) => SCORE_EXACT_DES_AUTRES || isMe === true;

export function joursRestants(fin: string, maintenant: number) {
  const instant = instantDe(fin);
  return instant === null ? null : Math.max(0, Math.ceil((instant - maintenant) / JOUR));
}

export function evolutionDuRang(change: number | null | undefined) {
  if (!change || !Number.isFinite(change)) return null;
  return { sens: change > 0 ? ('monte' as const) : ('descend' as const), places: Math.abs(change) };
}

export interface Progression {
  score: number;
  /** The score that passes the member ahead. */
  cible: number;
  ratio: number;
}

const entierPositif = (value: number) => Math.max(0, Math.round(value));

export function progressionVersDevant({ rank, score: exact, pointsToPassAbove }: MaPosition): Progression | null {
  if (rank === null || rank <= 1 || pointsToPassAbove === null || !Number.isFinite(pointsToPassAbove)) return null;
  const score = entierPositif(exact);
  const cible = score + entierPositif(pointsToPassAbove);
  return cible > 0 ? { score, cible, ratio: score / cible } : null;
}

export interface Devant {
  /** Points needed to pass the member ahead, who is only known once their row is loaded. */
  devant: number | null;
  nomDevant: string | null;
  rangDevant: number | null;
}

export type Encouragement =
  | { genre: 'aClasser'; manquants: number }
  | { genre: 'premier' }
  | ({ genre: 'top10' } & Devant)
  | ({ genre: 'monter'; top10: number | null } & Devant);

export function encouragement(moi: MaPosition, joueur: Ligne | null): Encouragement {
  if (moi.rank === null) return { genre: 'aClasser', manquants: Math.max(0, moi.predictionsToRank) };
  if (moi.rank === 1) return { genre: 'premier' };
  const devant = {
    devant: moi.pointsToPassAbove,
    nomDevant: joueur?.username || null,
    rangDevant: joueur?.rank ?? null,
  };
  return moi.pointsToTop10 === 0
    ? { genre: 'top10', ...devant }
    : { genre: 'monter', ...devant, top10: moi.pointsToTop10 };
}
