import type { Bet } from '#/features/betting/rules/bet';
import type { Event } from '#/features/events/event';

const PREFIX = 'optimistic-';

let made = 0;

/** For a record that the server hasn't named yet. */
export const makeOptimisticId = () => {
  made += 1;
  return `${PREFIX}${Date.now()}-${made}`;
};

export const isOptimisticId = (id: string | null | undefined) => Boolean(id?.startsWith(PREFIX));

/** The bet as it can be shown before the server has answered. */
export function pariOptimiste(event: Event, issue: string, amount: number, userId: string): Bet {
  const { id, title, category, subcategory, thematic, imageUrl, closesAt, status } = event;
  const { issueA, issueB, issueAIconUrl, issueBIconUrl, issueAIcon, issueBIcon } = event;
  return {
    id: makeOptimisticId(),
    eventId: id,
    issue,
    amount,
    status: 'PENDING',
    userId,
    createdAt: new Date().toISOString(),
    event: {
      ...{ id, title, category, subcategory, thematic, imageUrl, closesAt, status },
      ...{ issueA, issueB, issueAIconUrl, issueBIconUrl, issueAIcon, issueBIcon },
    },
  };
}
