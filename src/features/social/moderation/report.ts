import { codeErreurApi, getErrorStatus } from '#/core/api/apiErrors';
import { type ContentReport, DETAILS_SIGNALEMENT_MAX, type ReportCategory } from './moderationApi';

/** What is reported besides, or instead of, its author. */
export interface ContenuSignale {
  /** Chooses the words of the sheet. */
  type: 'publication' | 'commentaire' | 'klash' | 'message' | 'statut';
  /** Absent where the server takes it only as a report of its author. */
  cible?: ContentReport['targetType'] | undefined;
  id: string;
  extrait?: string | null | undefined;
}

export const REPORT_CATEGORIES: readonly ReportCategory[] = [
  'SPAM',
  'HARASSMENT',
  'OFFENSIVE',
  'IMPERSONATION',
  'SUSPICIOUS_ACTIVITY',
  'MINOR_AT_RISK',
  'OTHER',
];

export const BLOQUER_AUSSI_A_L_OUVERTURE = false;

const EXCERPT_MAX = 160;
const JOINT = ' — ';

/** How the team finds a content that is reported through its author. */
export function referenceDuContenu({ type, id, extrait }: ContenuSignale): string {
  const words = (extrait ?? '').replace(/\s+/g, ' ').trim();
  const quote = words && ` « ${words.slice(0, EXCERPT_MAX)}${words.length > EXCERPT_MAX ? '…' : ''} »`;
  return `[${type}:${id}]${quote}`;
}

/** The reference heads the details, and takes its room from them. */
export const roomForDetails = (contenu: ContenuSignale | null) =>
  contenu && !contenu.cible
    ? Math.max(0, DETAILS_SIGNALEMENT_MAX - referenceDuContenu(contenu).length - JOINT.length)
    : DETAILS_SIGNALEMENT_MAX;

export const userReportDetails = (contenu: ContenuSignale | null, typed: string) =>
  [contenu && referenceDuContenu(contenu), typed.trim()].filter(Boolean).join(JOINT).slice(0, DETAILS_SIGNALEMENT_MAX);

export function cleEchecSignalement(failure: unknown) {
  if (codeErreurApi(failure) === 'cannot_report_own_content') return 'report.erreurs.propreContenu';
  return getErrorStatus(failure) === 404 ? 'report.erreurs.introuvable' : 'social.reportError';
}
