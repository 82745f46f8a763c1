import { instantDe, JOUR } from '#/core/format/dates';
import { joursEcoules } from '#/core/format/timeLabels';
import type { Event } from '#/features/events/event';
import { echeanceDesParis, parisOuverts } from './bettingWindow';
import { issuesAffichees } from './outcomesShown';

export const NOUVEAU_JOURS = 14;
const PREMIERES_CARTES = 3;

export const ouvertsAuxParis = (events: readonly Event[], now: number) =>
  events.filter((event) => parisOuverts(event, now));

/** Cards at the top of a list, of events that close within a day and of those with many outcomes show more. */
export function estDeveloppee(event: Event, rang: number | null | undefined, now: number): boolean {
  const deadline = instantDe(echeanceDesParis(event));
  return (
    (deadline !== null && deadline - now < JOUR) ||
    (rang != null && rang < PREMIERES_CARTES) ||
    issuesAffichees(event).length > 2
  );
}

/** In calendar days: what opened late last night has been open for one. */
export function joursDepuisOuverture(date: string | null | undefined, now: number): number | null {
  const instant = instantDe(date);
  return instant === null ? null : joursEcoules(instant, now);
}

export const recemmentOuverts = (events: readonly Event[], now: number) =>
  events.filter(({ opensAt, createdAt }) => {
    const days = joursDepuisOuverture(opensAt ?? createdAt, now);
    return days !== null && days <= NOUVEAU_JOURS;
  });
