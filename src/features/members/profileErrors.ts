import { getErrorStatus } from '#/core/api/apiErrors';

/** Why a profile can't be shown. */
export type EtatDErreurDuProfil = 'reseau' | 'indisponible' | 'introuvable';

const BY_STATUS: Record<number, EtatDErreurDuProfil> = {
  403: 'indisponible',
  410: 'indisponible',
  400: 'introuvable',
  404: 'introuvable',
  422: 'introuvable',
};

export const etatDErreurDuProfil = (failure: unknown) => BY_STATUS[getErrorStatus(failure) ?? 0] ?? 'reseau';

/** Asking again changes nothing. */
export const estDefinitive = (failure: unknown) => etatDErreurDuProfil(failure) !== 'reseau';
