import { auFinDeSession } from '#/core/session/purge';

export const FENETRE_PLACEMENT_MS = 20_000;

export const TYPES_DE_PLACEMENT: readonly string[] = [
  'BET_QUEUED',
  'BET_MATCHED',
  'BET_MATCHED_P2P',
  'BET_QUEUE_MATCHED',
  'BET_MATCHED_AGGREGATED',
  'BET_MATCHED_CASCADE',
  'BET_PARTIALLY_MATCHED',
  'BET_CAPPED',
  'BET_REDIRECTED_POOL',
  'BET_PLACED',
  'CHALLENGE_ACCEPTED',
];

const ANY_EVENT = '*';

/** Until when the screen itself tells what becomes of a bet, by event. */
const windows = new Map<string, number>();

/** The member is placing a bet: its result is shown in the app, so no notification needs to tell it again. */
export function signalerPlacement(eventId?: string | null, now = Date.now()) {
  windows.set(eventId || ANY_EVENT, now + FENETRE_PLACEMENT_MS);
}

function isOpen(eventId: string, now: number): boolean {
  const end = windows.get(eventId);
  if (end === undefined) return false;
  if (now < end) return true;
  windows.delete(eventId);
  return false;
}

/** Whether the member has just seen in the app what this notification tells. */
export function notificationDejaMontree(type: string, eventId?: unknown, now = Date.now()): boolean {
  if (!TYPES_DE_PLACEMENT.includes(type.toUpperCase())) return false;
  return (typeof eventId === 'string' && eventId !== '' && isOpen(eventId, now)) || isOpen(ANY_EVENT, now);
}

export const reinitialiserPlacement = () => windows.clear();

auFinDeSession(reinitialiserPlacement);
