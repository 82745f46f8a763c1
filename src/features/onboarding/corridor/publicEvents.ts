import type { TintedEvent } from '#/design/images/tintedEvent';
import type { Event } from '#/features/events/event';
import { requestPublicEvents } from '#/features/events/publicEventsRequest';
import { isInterest } from './interestTable';

export const LIMITE_EVENEMENTS_PUBLICS = 20;
const EVENEMENTS_DU_ZARNEL = 12;

interface PublicEventsOptions {
  thematics?: readonly string[];
  limit?: number;
}

/** The chosen subjects as the server takes them; nothing when none of them is one. */
export const parametreThematiques = (keys: readonly string[] = []): string | undefined =>
  [...new Set(keys.filter(isInterest))].join(',') || undefined;

const inBounds = (limit: number) => Math.min(LIMITE_EVENEMENTS_PUBLICS, Math.max(1, Math.round(limit)));

export const getPublicEvents = ({ thematics, limit }: PublicEventsOptions = {}) =>
  requestPublicEvents({
    thematics: parametreThematiques(thematics),
    limit: limit === undefined ? undefined : inBounds(limit),
  });

export const evenementsBinaires = (events: readonly Event[]) =>
  events.filter(({ outcomes }) => Array.isArray(outcomes) && outcomes.length === 2);

/** Two-sided events on the chosen subjects, or on any subject when those have none. */
export async function chargerZarnel(keys: readonly string[]): Promise<Event[]> {
  const limit = EVENEMENTS_DU_ZARNEL;
  const chosen = evenementsBinaires(await getPublicEvents({ thematics: keys, limit }));
  if (chosen.length > 0 || !parametreThematiques(keys)) return chosen;
  return evenementsBinaires(await getPublicEvents({ limit }));
}

export const finDesParis = ({ bettingClosesAt, closesAt }: Event) => bettingClosesAt || closesAt || null;

export interface CampsPublics {
  nameA: string;
  nameB: string;
  /** Whole percent; both are absent while nobody has bet. */
  pctA?: number;
  pctB?: number;
  leadIsA: boolean;
}

export function campsPublics({ outcomes, totalBets }: Event): CampsPublics | null {
  const [a, b, ...others] = outcomes ?? [];
  if (!a?.label || !b?.label || others.length > 0) return null;
  const names = { nameA: a.label, nameB: b.label };
  const [pctA, pctB] = [a.percentage ?? 0, b.percentage ?? 0];
  return Number(totalBets) > 0 && pctA + pctB > 0
    ? { ...names, pctA, pctB, leadIsA: pctA >= pctB }
    : { ...names, leadIsA: true };
}

/** A public event in the form from which outcome colours are read. */
export function sourceDesTeintesPublique(event: Event): (TintedEvent & { issueA: string; issueB: string }) | null {
  const camps = campsPublics(event);
  if (!camps) return null;
  const { nameA, nameB, pctA = 0, pctB = 0 } = camps;
  const stats = { issueAAmount: pctA, issueACount: pctA, issueBAmount: pctB, issueBCount: pctB };
  return {
    id: event.id,
    imageUrl: event.imageUrl,
    issueA: nameA,
    issueB: nameB,
    outcomeCount: 2,
    ...(Number(event.totalBets) > 0 && { stats }),
  };
}
