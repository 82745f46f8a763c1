import type { Event } from '#/features/events/event';
import { getEventOutcomes } from '#/features/events/eventOutcomes';
import { marcheParIssue, marcheVivant } from '#/features/events/market/stakes';
import { oddsByOutcome } from '#/features/events/odds';
import { useEventOdds } from './useEventOdds';

/** The outcomes with the share of the stakes that lies on each now. None when they didn't come with the event. */
export function useMarche(event: Event) {
  const { data: cotes } = useEventOdds(event.id);
  const servies = getEventOutcomes(event);
  const issues = servies ?? [];
  const codes = issues.map(({ code }) => code);
  const servi = marcheParIssue(event, issues);
  const marche = marcheVivant(codes, { byOutcome: oddsByOutcome(cotes, servi.parisParIssue) }, servi);
  return {
    marche,
    issues: servies?.map((issue) => ({ ...issue, percentage: marche.parts[issue.code] ?? issue.percentage })) ?? null,
  };
}

export type MarcheDuDetail = ReturnType<typeof useMarche>;
export type IssueDuDetail = NonNullable<MarcheDuDetail['issues']>[number];
