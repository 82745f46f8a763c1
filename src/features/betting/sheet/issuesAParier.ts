import { formatPct } from '#/core/format/amounts';
import type { BulleAParier } from '#/features/betting/outcomes/Bulle';
import type { MyBetsOnEvent } from '#/features/betting/rules/myBetsOnEvent';
import type { EventOutcome } from '#/features/events/event';

/** The outcomes of an event. A member who backs one of them can't back another. */
export const issuesAParier = (
  outcomes: readonly Pick<EventOutcome, 'code' | 'label' | 'percentage'>[],
  mesParis: MyBetsOnEvent | null | undefined,
  ouverts: boolean,
): BulleAParier[] =>
  outcomes.map(({ code, label, percentage }) => ({
    code,
    libelle: label,
    droite: percentage === null ? null : formatPct(percentage),
    part: percentage,
    fermee: !ouverts || (mesParis?.bettedIssue != null && mesParis.bettedIssue !== code),
  }));

/** The outcome that the member asked for, if it is open. Never another one in its place. */
export const issueRetenue = (issues: readonly BulleAParier[], souhait: string | null | undefined) =>
  issues.find(({ code, fermee }) => code === souhait && !fermee)?.code ?? null;
