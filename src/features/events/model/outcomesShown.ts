import type { TFunction } from 'i18next';
import { partsEntieres } from '#/core/format/amounts';
import type { Event } from '#/features/events/event';
import { getEventOutcomes, toNum } from '#/features/events/eventOutcomes';

/** An outcome as cards show it. */
export interface IssueAffichee {
  code: string;
  libelle: string;
  /** Whole percent of the stakes, 100 for all outcomes together; null while nothing is staked. */
  part: number | null;
  /** Null unless every outcome has one. */
  iconUrl: string | null;
}

export const LIBELLE_COLONNE_MAX = 8;

function labelled(event: Event) {
  const outcomes = getEventOutcomes(event);
  if (outcomes?.length) return outcomes.map(({ code, label, iconUrl }) => ({ code, libelle: label, iconUrl }));
  return [
    { code: 'A', libelle: event.issueA ?? 'A', iconUrl: event.issueAIconUrl },
    { code: 'B', libelle: event.issueB ?? 'B', iconUrl: event.issueBIconUrl },
  ];
}

const connues = new WeakMap<Event, IssueAffichee[]>();

/** Worked out once for each record of an event: every part of its card asks. */
export function issuesAffichees(event: Event): IssueAffichee[] {
  const issues = connues.get(event) ?? avecLeursParts(event);
  connues.set(event, issues);
  return issues;
}

function avecLeursParts(event: Event): IssueAffichee[] {
  const { byOutcome, issueAAmount, issueBAmount } = event.stats ?? {};
  const amounts = new Map([
    ['A', issueAAmount],
    ['B', issueBAmount],
  ]);
  for (const { code, totalAmount } of byOutcome ?? []) if (totalAmount != null) amounts.set(code, totalAmount);

  const outcomes = labelled(event);
  const parts = partsEntieres(outcomes.map(({ code }) => toNum(amounts.get(code))));
  const allHaveIcons = outcomes.every(({ iconUrl }) => iconUrl);
  return outcomes.map(({ code, libelle, iconUrl }, index) => ({
    code,
    libelle,
    part: parts?.[index] ?? null,
    iconUrl: (allHaveIcons && iconUrl) || null,
  }));
}

/** The largest share first. */
export const triParPart = <I extends Pick<IssueAffichee, 'part'>>(issues: readonly I[]): I[] =>
  [...issues].sort((one, other) => (other.part ?? -1) - (one.part ?? -1));

export function resumeDesIssues(event: Event, t: TFunction): string {
  const issues = issuesAffichees(event);
  return issues.length === 2
    ? issues.map(({ libelle }) => libelle).join(' / ')
    : t('refonte.accueil.nIssues', { count: issues.length });
}

export const tientEnColonne = (label: string) => [...label].length <= LIBELLE_COLONNE_MAX;
