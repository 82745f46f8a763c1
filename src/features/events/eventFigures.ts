import type { Event } from './event';
import { toNum } from './eventOutcomes';

const firstPositive = (...values: number[]) => values.find((value) => value > 0) ?? values.at(-1) ?? 0;

/** All that was staked, in hundredths of a ZUV. */
export function getEventVolume({ stats, totalAmount }: Event): number {
  const byOutcome = stats?.byOutcome ?? [];
  return firstPositive(
    toNum(stats?.totalAmount),
    byOutcome.reduce((total, entry) => total + toNum(entry.totalAmount), 0),
    toNum(stats?.totalAmountA) + toNum(stats?.totalAmountB),
    toNum(totalAmount),
  );
}

export function getEventBetCount({ stats, totalBets }: Event): number {
  const byOutcome = stats?.byOutcome ?? [];
  return firstPositive(
    toNum(totalBets),
    toNum(stats?.totalBets),
    byOutcome.reduce((total, entry) => total + toNum(entry.totalBets), 0),
    toNum(stats?.totalBetsA) + toNum(stats?.totalBetsB),
  );
}

export function getEventUniqueBettors({ stats }: Event): number | null {
  const count = stats?.uniqueBettors;
  return typeof count === 'number' && Number.isFinite(count) && count >= 0 ? count : null;
}

export const getEventCardImage = ({ image, imageUrl }: Event) => image?.card ?? imageUrl ?? undefined;

export const getEventThumbImage = (event: Event) => event.image?.thumbnail ?? getEventCardImage(event);
