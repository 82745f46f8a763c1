import { useSyncExternalStore } from 'react';
import { onServerClockSet, serverNow } from '#/core/serverClock';
import type { Event } from '#/features/events/event';
import { delaiAvantFermeture, echeanceDesParis, parisOuverts } from '#/features/events/model/bettingWindow';
import { appState } from '#/platform/appState';

const LONGEST_TIMER = 2_147_483_647;
/** Timers may fire a little early. */
const MARGIN = 50;

/** Tells when bets close, and when the app comes back from a rest in which they may have closed. */
function followDeadline(event: Partial<Event>, tell: () => void) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const arm = () => {
    clearTimeout(timer);
    const delay = delaiAvantFermeture(event, serverNow());
    if (delay !== null) timer = setTimeout(check, Math.min(delay + MARGIN, LONGEST_TIMER));
  };
  const check = () => {
    tell();
    arm();
  };
  arm();
  const stops = [appState.subscribe((phase) => phase === 'active' && check()), onServerClockSet(check)];
  return () => {
    clearTimeout(timer);
    for (const stop of stops) stop();
  };
}

/** Whether bets are open. Turns false by itself at the deadline, without news from the server. */
export function useParisOuverts(event: Event | null | undefined): boolean {
  const { status, inPoolPhase } = event ?? {};
  const bettingClosesAt = echeanceDesParis(event);
  const isOpen = () => parisOuverts({ status, inPoolPhase, bettingClosesAt }, serverNow());
  return useSyncExternalStore((tell) => followDeadline({ status, inPoolPhase, bettingClosesAt }, tell), isOpen, isOpen);
}
