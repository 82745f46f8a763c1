import { useEffect, useState } from 'react';
import { instantDe, JOUR } from '#/core/format/dates';
import { onServerClockSet, serverNow } from '#/core/serverClock';
import type { Event } from '#/features/events/event';

/** Timers take no more. */
const PLUS_LONG = 2_147_000_000;
const EN_VIE = ['OPEN', 'ACTIVE', 'LIVE'];

type Finissant = Pick<Event, 'status' | 'resolvedAt'>;

/** When the chat ends; null for one that goes on. It outlives the result by a day, if the server tells nothing else. */
export function finDeLaDiscussion(event: Finissant | undefined, finDuChat: string | null): number | null {
  if (!event || EN_VIE.includes(event.status ?? '')) return null;
  if (event.status === 'CANCELLED') return 0;
  const resolved = event.status === 'RESOLVED' ? instantDe(event.resolvedAt) : null;
  return instantDe(finDuChat) ?? (resolved === null ? null : resolved + JOUR);
}

/** Whether the member can write, up to the moment at which they can't any more. */
export function useDroitDEcrire(event: Finissant | undefined, finDuChat: string | null, refuse: boolean): boolean {
  const fin = finDeLaDiscussion(event, finDuChat);
  const [maintenant, setMaintenant] = useState(serverNow);
  useEffect(() => onServerClockSet(() => setMaintenant(serverNow())), []);
  useEffect(() => {
    if (fin === null || fin <= maintenant) return;
    const timer = setTimeout(() => setMaintenant(serverNow()), Math.min(PLUS_LONG, fin - maintenant));
    return () => clearTimeout(timer);
  }, [fin, maintenant]);
  return !refuse && (fin === null || maintenant < fin);
}
