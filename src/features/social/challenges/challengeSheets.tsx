import { asBinaryIssue } from '#/core/outcomes';
import type { Event } from '#/features/events/event';
import { lazyWithPreload } from '#/ui/lazy/lazyWithPreload';
import { withSuspense } from '#/ui/lazy/withSuspense';
import { useFeuilleRetenue } from '#/ui/sheets/useFeuilleRetenue';
import type { CampDuDefi } from './challenge';
import { type EventSummary, summaryOf } from './send/eventSummary';

export const LazyChallengeModal = withSuspense(
  lazyWithPreload(() => import('./send/ChallengeModal'), 'ChallengeModal'),
  null,
);

const LazyChallengeFromEventModal = withSuspense(
  lazyWithPreload(() => import('./send/ChallengeFromEventModal'), 'ChallengeFromEventModal'),
  null,
);

/** `challenge` opens the page on which a friend is challenged; the screen draws `sheet`. */
export function useChallengeFriend() {
  const { cible, ouverte, ouvrir, fermer, liberer } = useFeuilleRetenue<{ id: string; username: string }>();
  const sheet = cible && (
    <LazyChallengeModal
      apresDescente={liberer}
      friendId={cible.id}
      friendUsername={cible.username}
      key={cible.id}
      onClose={fermer}
      visible={ouverte}
    />
  );
  return { challenge: ouvrir, sheet };
}

/**
 * `challengeOn` opens the page on which friends are challenged on an event; the screen draws `sheet`. `held` is the side
 * of the member's own bet there. It comes first, also when it is known only after the page has opened.
 */
export function useChallengeOnEvent(held?: string | null) {
  const { cible, ouverte, ouvrir, fermer, liberer } = useFeuilleRetenue<{
    event: EventSummary;
    preSelectedIssue?: CampDuDefi;
  }>();
  const challengeOn = (event: Event, issue?: string | null) =>
    ouvrir({ event: summaryOf(event), preSelectedIssue: asBinaryIssue(issue) ?? undefined });
  const sheet = cible && (
    <LazyChallengeFromEventModal
      {...cible}
      apresDescente={liberer}
      onClose={fermer}
      preSelectedIssue={asBinaryIssue(held) ?? cible.preSelectedIssue}
      visible={ouverte}
    />
  );
  return { challengeOn, sheet };
}
