import { useState } from 'react';
import { type IssueAffichee, triParPart } from '#/features/events/model/outcomesShown';

const DEUX = 2;
const codeOf = ({ code }: IssueAffichee) => code;

/** The outcomes that a card shows. */
export const codesDesBulles = (outcomes: readonly IssueAffichee[]) =>
  (outcomes.length <= DEUX ? outcomes : triParPart(outcomes).slice(0, DEUX)).map(codeOf);

/** Changes when the choice has to be made again, but not with the odds. */
const keyOf = (eventId: string, outcomes: readonly IssueAffichee[]) =>
  [eventId, outcomes.map(codeOf).join(), outcomes.some(({ part }) => part !== null) ? 'parts' : 'sans-parts'].join('|');

/** Keeps the outcomes of a card in their place under the finger, however their shares move. */
export function useIssuesAOrdreFige(eventId: string, outcomes: readonly IssueAffichee[]): IssueAffichee[] {
  const key = keyOf(eventId, outcomes);
  const [kept, setKept] = useState(() => ({ key, codes: codesDesBulles(outcomes) }));
  const current = kept.key === key ? kept : { key, codes: codesDesBulles(outcomes) };
  if (current !== kept) setKept(current);
  return current.codes.flatMap((code) => outcomes.find((outcome) => outcome.code === code) ?? []);
}
