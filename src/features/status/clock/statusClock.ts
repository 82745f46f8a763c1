import { useMaintenantMinute } from '#/core/useMaintenantMinute';

/** The notches of the dial: one for each hour of a status's life. */
export const CRANS = 24;
const HEURE_MS = 3_600_000;
export const DUREE_STATUT_MS = CRANS * HEURE_MS;

type Time = string | null | undefined;

const heuresAvant = (fin: number, maintenant: number) =>
  Number.isNaN(fin) ? null : Math.min(CRANS, Math.max(0, Math.ceil((fin - maintenant) / HEURE_MS)));

export const heuresRestantes = (fin: Time, maintenant: number) => heuresAvant(Date.parse(fin ?? ''), maintenant);

export const heuresRestantesDepuis = (publication: Time, maintenant: number) =>
  heuresAvant(Date.parse(publication ?? '') + DUREE_STATUT_MS, maintenant);

/** The time, new each minute while `actif`. */
export const useHorlogeStatut = (actif = true) => useMaintenantMinute(actif);
