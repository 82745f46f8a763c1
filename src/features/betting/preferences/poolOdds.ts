// The least that the common pot has to pay, in hundredths of odds: 120 is 1.20 for 1.
export const POOL_ODDS_MIN = 100;
export const POOL_ODDS_MAX = 500;
export const POOL_ODDS_STEP = 10;
export const POOL_ODDS_PRESETS = [110, 120, 150, 200, 300] as const;

/** Whether a stake that finds no opponent may go to the common pot: always, if it pays enough, never. */
export const POOL_MODES = ['auto', 'min_odds', 'never'] as const;
export type PoolMode = (typeof POOL_MODES)[number];

export const isPoolMode = (value: unknown): value is PoolMode => POOL_MODES.some((mode) => mode === value);

export const centiToOdds = (centi: number) => centi / 100;

export const isValidPoolOddsCenti = (centi: number) =>
  Number.isInteger(centi) && centi >= POOL_ODDS_MIN && centi <= POOL_ODDS_MAX && centi % POOL_ODDS_STEP === 0;

export function clampToPoolOddsStep(centi: number): number {
  const stepped = Math.round(centi / POOL_ODDS_STEP) * POOL_ODDS_STEP;
  return Math.min(POOL_ODDS_MAX, Math.max(POOL_ODDS_MIN, stepped));
}

export const oddsToCenti = (odds: number) => clampToPoolOddsStep(Math.round(odds * 100));

/** The stake, in whole ZUV, for which a threshold is told as a gain. */
export const MISE_DE_REFERENCE_ZUV = 1000;

/** What that stake wins at least when the pot pays these odds, in whole ZUV. */
export const gainPourMilleDuSeuil = (centi: number) =>
  Math.round(((clampToPoolOddsStep(centi) - POOL_ODDS_MIN) * MISE_DE_REFERENCE_ZUV) / 100);

export const seuilDuGainPourMille = (gain: number) =>
  clampToPoolOddsStep(POOL_ODDS_MIN + (gain * 100) / MISE_DE_REFERENCE_ZUV);

export const BORNES_GAIN_POUR_MILLE = {
  min: gainPourMilleDuSeuil(POOL_ODDS_MIN),
  max: gainPourMilleDuSeuil(POOL_ODDS_MAX),
} as const;
