import { formatZuv } from '#/core/format/amounts';

const INCONNU = '—';

const ecrire = (centimes: number, unite: boolean) =>
  Number.isFinite(centimes) ? formatZuv(centimes, { unite }) : INCONNU;

/** An amount in hundredths, for a text that brings the unit itself. */
export const enZuv = (centimes: number) => ecrire(centimes, false);

/** An amount of a klash, as it was served: unreadable, it isn't 0. */
export const montantDeKlash = (centimes: number) => ecrire(centimes, true);
