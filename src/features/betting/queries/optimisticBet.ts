import { makeOptimisticId } from '#/core/optimisticId';
import { serverNow } from '#/core/serverClock';
import type { Bet } from '#/features/betting/rules/bet';
import type { Event } from '#/features/events/event';

/** The bet as it can be shown before the server has answered. */
export function pariOptimiste(event: Event, issue: string, amount: number, userId: string): Bet {
  const { id, title, category, subcategory, thematic, imageUrl, closesAt, status, pricingMode, outcomes } = event;
  const { issueA, issueB, issueAIconUrl, issueBIconUrl, issueAIcon, issueBIcon } = event;
  return {
    id: makeOptimisticId(),
    eventId: id,
    issue,
    amount,
    status: 'PENDING',
    userId,
    createdAt: new Date(serverNow()).toISOString(),
    event: {
      ...{ id, title, category, subcategory, thematic, imageUrl, closesAt, status, pricingMode, outcomes },
      ...{ issueA, issueB, issueAIconUrl, issueBIconUrl, issueAIcon, issueBIcon },
    },
  };
}
