/** What the members of a league see of each other's bets. */
export const VISIBILITES_PARI = ['PUBLIC', 'AMOUNT_HIDDEN', 'ANONYMOUS', 'AFTER_CLOSE'] as const;
export type BetVisibility = (typeof VISIBILITES_PARI)[number];

export const CHIFFRE_MASQUE = '—';

export const normaliserVisibilite = (value: unknown): BetVisibility =>
  VISIBILITES_PARI.find((visibility) => visibility === String(value).toUpperCase()) ?? 'PUBLIC';

export const nomsVisibles = (visibility: BetVisibility, closed = false) =>
  visibility === 'AFTER_CLOSE' ? closed : visibility !== 'ANONYMOUS';

export const montantsVisibles = (visibility: BetVisibility, closed = false) =>
  visibility === 'AFTER_CLOSE' ? closed : visibility === 'PUBLIC';

export const chiffreAffiche = (value: unknown) => (Number.isFinite(value) ? String(value) : CHIFFRE_MASQUE);
