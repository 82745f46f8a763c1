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

/** The outcome that is chosen: the latest of the wishes that can still be met. */
export const issueRetenue = (issues: readonly BulleAParier[], souhaits: readonly (string | null | undefined)[]) =>
  souhaits.find((souhait) => issues.some(({ code, fermee }) => code === souhait && !fermee)) ?? null;
