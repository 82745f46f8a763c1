import { HEURE, JOUR, MINUTE } from '#/core/format/dates';

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Null once nothing is left. */
export function formatRemaining(left: number, inDays: (days: number) => string): string | null {
  if (!(left > 0)) return null;
  const days = Math.floor(left / JOUR);
  const hours = Math.floor((left % JOUR) / HEURE);
  const minutes = Math.floor((left % HEURE) / MINUTE);
  if (days >= 7) return inDays(days);
  if (days > 0) return `${days}j ${hours}h ${minutes}min`;
  if (hours > 0) return `${hours}h ${minutes}min`;
  return `${twoDigits(minutes)}:${twoDigits(Math.floor((left % MINUTE) / 1000))}`;
}
