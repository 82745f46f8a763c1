import { TEINTE_SUR_LES_BULLES } from '#/design/color/outcomeInks';
import { useTeintesIssues } from '#/design/images/outcomeTints';
import type { Event } from '#/features/events/event';
import { issuesDuFil } from '#/features/feed/cards/model/issuesDuFil';

/** An event's outcomes with their tints. No picture is read for tints that no bubble would wear. */
export function useIssuesDuPost(event: Event | null | undefined) {
  const issues = event ? issuesDuFil(event) : null;
  const teintees = TEINTE_SUR_LES_BULLES && issues !== null && issues.length >= 2;
  return { issues, couleurs: useTeintesIssues(teintees && event ? event : null) };
}
