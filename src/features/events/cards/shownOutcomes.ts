import type { TFunction } from 'i18next';
import { formatPct } from '#/core/format/amounts';
import { type IssueAffichee, triParPart } from '#/features/events/model/outcomesShown';

/** The longest label that fits one of two buttons side by side. */
export const LIBELLE_COURT_V2 = 10;
const RANGEES_MAX = 2;

const estCourt = ({ libelle }: IssueAffichee) => [...libelle.trim()].length <= LIBELLE_COURT_V2;

export const issuesCourtes = (issues: readonly IssueAffichee[]) => issues.length === 2 && issues.every(estCourt);

/** Whether an event shows as two sides. `total` counts the outcomes that were left out of the list, too. */
export const campsCourts = (issues: readonly IssueAffichee[], total = issues.length) =>
  total === 2 && issuesCourtes(issues);

/** The first of the largest shares, with its place in the list. */
export function issueEnTete(issues: readonly IssueAffichee[]) {
  let leader: { issue: IssueAffichee; part: number; rang: number } | null = null;
  for (const [rang, issue] of issues.entries()) {
    if (issue.part !== null && issue.part > (leader?.part ?? -1)) leader = { issue, part: issue.part, rang };
  }
  return leader;
}

export const issuesMontrees = (issues: readonly IssueAffichee[], rangees = RANGEES_MAX) =>
  issues.length <= rangees ? issues : triParPart(issues).slice(0, rangees);

/** An outcome for the ear. */
export function lectureDuCamp({ libelle, part }: IssueAffichee, t: TFunction, toi = false): string {
  const lue = t('refonte.issue.parierSurA11y', {
    issue: libelle,
    part: part === null ? t('refonte.issue.aucunPari') : formatPct(part),
  });
  return toi ? `${lue}, ${t('refonteV2.issue.toi')}` : lue;
}
