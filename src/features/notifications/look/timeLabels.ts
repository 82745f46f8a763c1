import {
  formatHeure,
  HEURE,
  instantDe,
  JOUR,
  jourCalendaire,
  joursEntre,
  localeDesDates,
  MINUTE,
} from '#/core/format/dates';
import { formateurDate } from '#/core/format/localeFormatters';
import { i18n } from '#/i18n/i18n';

const dayAndMonth = (instant: number) =>
  formateurDate(localeDesDates(), { day: 'numeric', month: 'short' }).format(instant);

export function formatDepuis(iso: string, now: number) {
  const instant = instantDe(iso);
  if (instant === null) return '';
  const elapsed = now - instant;
  if (elapsed < MINUTE) return i18n.t('refonte.date.instant');
  if (elapsed < HEURE) return `${Math.floor(elapsed / MINUTE)} min`;
  if (elapsed < JOUR) return `${Math.floor(elapsed / HEURE)} h`;
  const days = Math.max(1, joursEntre(instant, now));
  return days < 7 ? `${days} ${i18n.language === 'en' ? 'd' : 'j'}` : dayAndMonth(instant);
}

/** Under a day's title the hour is enough. */
export function heureDeLigne(iso: string, now: number) {
  const instant = instantDe(iso);
  if (instant === null) return '';
  return jourCalendaire(iso, now) === 'plusTot' ? dayAndMonth(instant) : formatHeure(instant);
}
