import type { TFunction } from 'i18next';
import { formatPct } from '#/core/format/amounts';

export interface IssueDePronostic {
  code: string;
  libelle: string;
  /** Whole percent of the predictions on it. */
  part: number | null;
  iconUrl?: string | null;
}

/** Where the member stands with their free prediction. */
export type EtatDuPronostic =
  | {
      type: 'avant';
      issues: readonly IssueDePronostic[];
      /** A prediction is on its way. */
      enCours: boolean;
      onPronostiquer: (code: string) => void;
    }
  | { type: 'fait'; issue: IssueDePronostic }
  | { type: 'resolu'; issue: IssueDePronostic; juste: boolean };

export interface ProgresDuDevin {
  points: number;
  /** Absent at the top. */
  suivant?: { seuil: number; nom: string } | null;
}

export interface PronosticsJustes {
  justes: number;
  total: number;
}

interface Suivi {
  etat: EtatDuPronostic;
  palier?: ProgresDuDevin | null;
  justes?: PronosticsJustes | null;
}

/** The sentences at the foot of the card. */
export function piedDuPronostic({ etat, palier, justes }: Suivi, t: TFunction): string {
  const missing = palier?.suivant ? Math.max(0, palier.suivant.seuil - palier.points) : 0;
  return [
    etat.type !== 'resolu' && t('refonte.detail.prono.faitMonter'),
    etat.type === 'resolu' &&
      justes &&
      justes.total > 0 &&
      t('refonte.detail.prono.bilan', { count: justes.justes, total: justes.total }),
    palier?.suivant && missing > 0 && t('refonte.detail.prono.plusQue', { count: missing, palier: palier.suivant.nom }),
  ]
    .filter(Boolean)
    .join(' ');
}

/** What is said beside the outcome that the member predicted. */
export function noteDuPronostic(etat: Exclude<EtatDuPronostic, { type: 'avant' }>, t: TFunction): string | null {
  if (etat.type === 'resolu')
    return t(etat.juste ? 'refonte.detail.prono.cetaitJuste' : 'refonte.detail.prono.cetaitFaux');
  const { part } = etat.issue;
  return part === null ? null : t('refonte.detail.prono.pensentCommeToi', { pct: formatPct(part) });
}

/** The favourites first; those without a share last. */
export const parPart = (issues: readonly IssueDePronostic[]) =>
  [...issues].sort((one, other) => (other.part ?? -1) - (one.part ?? -1));
