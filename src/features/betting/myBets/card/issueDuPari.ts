import type { Bet } from '#/features/betting/rules/bet';
import type { Event } from '#/features/events/event';
import { binaryIssueLabel, nommerIssue } from '#/features/events/eventOutcomes';

/** The outcome that the bet backs, in words. */
export const issueDuPari = ({ event, issue }: Bet) =>
  nommerIssue(event as Event | undefined, issue, (side) => binaryIssueLabel(side, event?.issueA, event?.issueB));
