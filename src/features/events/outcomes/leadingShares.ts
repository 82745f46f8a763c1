import type { IssueAffichee } from '#/features/events/model/outcomesShown';

/** The outcome with the largest share; null as long as none is known. */
export function tete(issues: readonly IssueAffichee[]) {
  const connues = issues.flatMap((issue) => (issue.part == null ? [] : { issue, part: issue.part }));
  const [premiere, suivante] = connues.sort((one, other) => other.part - one.part);
  return premiere ? { ...premiere, egalite: premiere.part === suivante?.part } : null;
}
