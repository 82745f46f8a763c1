import { formatEcheance } from '#/core/format/deadlines';
import { finDesParis } from '#/features/auth/corridor/publicEvents';
import type { Event } from '#/features/events/event';

/** The subject of an event and how long it stays open. */
export function metaEvenement(event: Event, maintenant: number, categorie: string): string {
  const echeance = formatEcheance(finDesParis(event), maintenant);
  return echeance && !echeance.passee ? `${categorie} · ${echeance.court}` : categorie;
}
