import { asBinaryIssue, type Side } from '#/features/events/eventOutcomes';
import { keyValue } from '#/platform/keyValue';

/** A first bet that was sent and of which nobody knows yet what became. */
export interface Tentative {
  cle: string;
  eventId: string;
  issue: Side;
}

const keyOf = (userId: string) => `@zuv/onboarding/premierPari/${userId}`;

/** Outlasts the app: after a start in the middle of it, the same bet is asked for under the same key. */
export const noterTentative = (userId: string, tentative: Tentative) =>
  keyValue.setItem(keyOf(userId), JSON.stringify(tentative)).catch(() => {});

export const oublierTentative = (userId: string) => keyValue.removeItem(keyOf(userId)).catch(() => {});

export async function lireTentative(userId: string): Promise<Tentative | null> {
  try {
    const { cle, eventId, issue } = JSON.parse((await keyValue.getItem(keyOf(userId))) ?? '{}');
    const side = asBinaryIssue(issue);
    return typeof cle === 'string' && typeof eventId === 'string' && side ? { cle, eventId, issue: side } : null;
  } catch {
    return null;
  }
}
