import { POOL_MODES } from './poolOdds';

const TEXTES = {
  auto: { libelle: 'cascade.poolAuto', aide: 'refonteV2.reglages.pot.autoAide' },
  min_odds: { libelle: 'cascade.poolMinGain', aide: 'refonte.pari.pool.descSeuil' },
  never: { libelle: 'cascade.poolNever', aide: 'refonteV2.reglages.pot.jamaisAide' },
} as const;

/** What may become of stakes that nobody takes, as the settings name it. */
export const MODES_DE_POT = POOL_MODES.map((mode) => ({ mode, ...TEXTES[mode] }));
