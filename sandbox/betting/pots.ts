import type { Pot } from '../base/types.ts';

/** Rates in basis points, taken from what a winner is paid. */
export const COMMISSION_BP = 500;
const POOL_EXTRA_BP = 100;

const share = (whole: number, part: number, of: number) => Number((BigInt(whole) * BigInt(part)) / BigInt(of));

/**
 * Who gets what when an outcome wins: the pot is split in proportion to the winning stakes. Nobody who was right gets
 * less than the stake back, and no commission is taken from it. Empty when nobody backed the outcome.
 */
export function splitPot({ parts, kind }: Pick<Pot, 'parts' | 'kind'>, winner: string) {
  const right = parts.filter(({ bet }) => bet.issue === winner);
  const whole = parts.reduce((sum, { amount }) => sum + amount, 0);
  const backed = right.reduce((sum, { amount }) => sum + amount, 0);
  const rate = COMMISSION_BP + (kind === 'pool' ? POOL_EXTRA_BP : 0);
  return right.map(({ bet, amount }) => {
    const gross = share(whole, amount, backed);
    const commission = Math.min(share(gross, rate, 10_000), gross - amount);
    return { bet, stake: amount, payout: gross - commission, commission };
  });
}
