import { sum } from '#/core/sum';
import type { Event, EventStats } from '#/features/events/event';
import { toNum } from '#/features/events/eventOutcomes';
import type { EventOdds } from '#/features/events/odds';

const NOTHING: EventStats = {
  totalBets: 0,
  totalAmount: 0,
  issueAAmount: 0,
  issueBAmount: 0,
  issueACount: 0,
  issueBCount: 0,
};

/** The event with the figures that were pushed; the same record when there are none. */
export function statsDepuisCotes(event: Event, { byOutcome, totalPool, issueA, issueB }: EventOdds): Event {
  const entries: NonNullable<EventOdds['byOutcome']> = Array.isArray(byOutcome) ? byOutcome.filter(Boolean) : [];
  if (entries.length === 0 && totalPool == null) return event;
  const before = event.stats ?? NOTHING;
  const sides = {
    issueAAmount: issueA?.totalAmount ?? before.issueAAmount ?? 0,
    issueBAmount: issueB?.totalAmount ?? before.issueBAmount ?? 0,
  };
  if (entries.length === 0) {
    const totals = { totalAmount: totalPool, totalBets: before.totalBets ?? 0 };
    // The shares follow these entries, where the event has some.
    const told = new Map([
      ['A', issueA?.totalAmount],
      ['B', issueB?.totalAmount],
    ]);
    const held = before.byOutcome?.map((entry) => ({
      ...entry,
      totalAmount: told.get(entry.code) ?? entry.totalAmount,
    }));
    return { ...event, stats: { ...before, ...sides, ...totals, ...(held && { byOutcome: held }) } };
  }
  const stats = {
    ...before,
    ...sides,
    totalAmount: sum(entries.map(({ totalAmount }) => toNum(totalAmount))),
    totalBets: sum(entries.map(({ betCount }) => toNum(betCount))),
    byOutcome: entries.map(({ outcomeId, code, totalAmount, betCount }) => ({
      outcomeId,
      code,
      totalAmount,
      totalBets: betCount,
    })),
  };
  return { ...event, stats };
}
