import type { EventSentiment } from './records';

/** The share of those who predicted an outcome, in whole percent. */
export function partPour(sentiment: EventSentiment | null | undefined, code: string): number | null {
  const own = sentiment?.byOutcome?.find((entry) => entry.code === code)?.ratio;
  const side = code === 'A' ? sentiment?.ratioA : code === 'B' ? sentiment?.ratioB : null;
  const ratio = own ?? side;
  return typeof ratio === 'number' && Number.isFinite(ratio) ? Math.round(ratio * 100) : null;
}
