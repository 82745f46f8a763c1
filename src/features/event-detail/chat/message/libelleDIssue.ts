import type { TFunction } from 'i18next';

type Maybe = string | null | undefined;

/** The name of the side that somebody is on. */
export function libelleDIssue(
  code: string,
  labels: Readonly<Record<string, string>>,
  labelA: Maybe,
  labelB: Maybe,
  t: TFunction,
  fallback?: Maybe,
): string {
  if (labels[code]) return labels[code];
  if (code === 'A') return labelA ?? fallback ?? t('eventDetail.issueAFallback');
  if (code === 'B') return labelB ?? fallback ?? t('eventDetail.issueBFallback');
  return fallback ?? code;
}
