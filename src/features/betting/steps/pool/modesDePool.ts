import { POOL_MODES } from '#/features/betting/preferences/poolOdds';

const TEXTES = {
  auto: { libelle: 'refonte.pari.pool.optionAuto', description: 'refonte.pari.pool.descAuto' },
  min_odds: { libelle: 'refonte.pari.pool.optionSeuil', description: 'refonte.pari.pool.descSeuil' },
  never: { libelle: 'refonte.pari.pool.optionJamais', description: 'refonte.pari.pool.descJamais' },
} as const;

/** What may become of a stake that nobody takes, in the order in which it is offered. */
export const MODES_DE_POOL = POOL_MODES.map((mode) => ({ mode, ...TEXTES[mode] }));
