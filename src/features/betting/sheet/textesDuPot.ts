import type { PoolMode } from '#/features/betting/preferences/poolOdds';

/** What becomes of a stake that nobody takes, in a word. */
export const LIBELLE_DU_POT = {
  auto: 'refonte.pari.pool.auto',
  min_odds: 'refonte.pari.pool.seuil',
  never: 'refonte.pari.pool.jamais',
} as const satisfies Record<PoolMode, string>;

/** On events of many outcomes a stake waits for a group, not for one opponent. */
export const siPersonne = (estMulti: boolean) =>
  estMulti ? 'refonte.pari.siAucunLot' : 'refonte.pari.recap.siPersonne';
