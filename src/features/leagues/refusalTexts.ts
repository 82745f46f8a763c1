import type { TFunction } from 'i18next';
import { codeErreurApi, getErrorStatus } from '#/core/api/apiErrors';
import { fieldsOf, numberOf, textOf } from '#/core/api/servedRows';
import { NotDoneError } from '#/core/write/failures';
import { LIGUES_PAR_JOUEUR_MAX } from './leagueRules';
import { refusDeSuppressionLigue } from './refusDeSuppressionLigue';

function read(failure: unknown) {
  const { message } = fieldsOf(failure);
  // A request that never arrived was refused by nobody: its words are no reason.
  const text = failure instanceof NotDoneError ? undefined : textOf(message);
  return { status: getErrorStatus(failure), code: codeErreurApi(failure), message: text?.trim() ? text : undefined };
}

/** Older servers tell some refusals by their words alone. */
function says(failure: unknown, wanted: string, words: RegExp) {
  const { code, message = '' } = read(failure);
  return code === wanted || words.test(message);
}

const INVITATION_REFUSALS = [
  ['membre', 'group_member_exists', /déjà membre/i],
  ['enAttente', 'group_invite_pending', /déjà en attente/i],
  ['complete', 'group_full', /plein/i],
  ['indisponible', 'user_unavailable', /suspendu/i],
] as const;

export const raisonDuRefusInvitation = (failure: unknown) =>
  INVITATION_REFUSALS.find(([, code, words]) => says(failure, code, words))?.[0] ?? 'autre';

export const messageDeModification = (failure: unknown, t: TFunction): string =>
  read(failure).message ?? t('groups.errorRetry');

export function motifDeDepart(failure: unknown, t: TFunction): string {
  if (!says(failure, 'group_leave_open_bets', /paris actifs/i)) return messageDeModification(failure, t);
  const count = numberOf(fieldsOf(failure).openBets) ?? 0;
  return Number.isInteger(count) && count > 0
    ? t('groups.leaveRefusParis', { count })
    : t('groups.leaveRefusParisSansNombre');
}

export function motifDeNonSuppression(failure: unknown, t: TFunction): string {
  const refusal = refusDeSuppressionLigue(failure);
  if (!refusal) return read(failure).message ?? t('groupSettings.deleteGroupError');
  return refusal.count === undefined ? t(refusal.cle) : t(refusal.cle, { count: refusal.count });
}

export function messageDeCreation(failure: unknown, t: TFunction): string {
  const { code, message } = read(failure);
  if (code === 'group_limit_reached') return t('groups.limiteDeLigues', { max: LIGUES_PAR_JOUEUR_MAX });
  if (code === 'self_excluded') return t('groups.creationPendantExclusion');
  return message ?? t('groups.errorCreateRetry');
}

export const estLienInconnu = (failure: unknown) => read(failure).status === 404;

function motifDEntree(failure: unknown, t: TFunction): string | undefined {
  const { code, message } = read(failure);
  return code === 'group_inactive' ? t('groups.joinInactive') : message;
}

export const motifDeRefus = (failure: unknown, t: TFunction) =>
  estLienInconnu(failure) ? t('refonteV2.gestionLigue.lienInconnuPhrase') : motifDEntree(failure, t);

export const motifDeReponse = (failure: unknown, t: TFunction) =>
  read(failure).status === 404 ? t('refonteV2.gestionLigue.invitationIntrouvable') : motifDEntree(failure, t);
