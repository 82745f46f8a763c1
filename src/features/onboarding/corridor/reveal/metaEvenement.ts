import { formatEcheance } from '#/core/format/deadlines';
import type { Event } from '#/features/events/event';
import { finDesParis } from '#/features/onboarding/corridor/publicEvents';

/** The subject of an event and how long it stays open. */
export function metaEvenement(event: Event, maintenant: number, categorie: string): string {
  const echeance = formatEcheance(finDesParis(event), maintenant);
  return echeance && !echeance.passee ? `${categorie} · ${echeance.court}` : categorie;
}
