// Amounts are in hundredths of a ZUV.
export const MIN_BET_AMOUNT = 100_000;
export const MAX_BET_AMOUNT = 2_000_000_000;
export const DEFAULT_COMMISSION_RATE = 0.05;
/** On top of the rate, for a bet settled in the common pot. */
export const POOL_EXTRA_COMMISSION = 0.01;

interface CommissionTier {
  min: number;
  max: number;
  /** From 0 to 1. */
  commission?: number;
}

type Tiers = readonly CommissionTier[] | null | undefined;

const ONE = 10_000;
/** Rates are counted in whole ten-thousandths: a binary fraction would now and then take a hundredth too much. */
const basisPoints = (rate: number) => Math.round(rate * ONE);

/** The smallest stake. Tiers can raise it, never lower it. */
export function plancherDeMise(tiers?: Tiers): number {
  const minimums = (tiers ?? []).map(({ min }) => min).filter((min) => Number.isFinite(min) && min > 0);
  return minimums.length > 0 ? Math.max(MIN_BET_AMOUNT, Math.min(...minimums)) : MIN_BET_AMOUNT;
}

export const isBetAmountValid = (amount: number, tiers?: Tiers) =>
  Number.isInteger(amount) && amount >= plancherDeMise(tiers) && amount <= MAX_BET_AMOUNT;

export const getTierCommission = (amount: number, tiers?: Tiers) =>
  tiers?.find(({ min, max }) => min <= amount && amount <= max)?.commission ?? DEFAULT_COMMISSION_RATE;

export const getEffectiveCommission = (inPool: boolean, base = DEFAULT_COMMISSION_RATE) =>
  inPool ? base + POOL_EXTRA_COMMISSION : base;

/** What a stake doubles to, less the commission. */
export const doubledPayout = (stake: number, rate: number) => Math.floor((2 * stake * (ONE - basisPoints(rate))) / ONE);

/** A win at even money, for as long as the server gives no quote. */
export function estimationLocale(stake: number, rate = DEFAULT_COMMISSION_RATE) {
  const mise = Math.round(stake);
  const brut = 2 * mise;
  const commission = Math.floor((brut * basisPoints(rate)) / ONE);
  const paiement = brut - commission;
  return { brut, commission, paiement, net: paiement - mise };
}
