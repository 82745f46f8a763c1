import type { TFunction } from 'i18next';
import { serverNow } from '#/core/serverClock';
import { type DateLue, heureCourte, joursEntre, MINUTE, memeJour } from './dates';

const GROUPING_WINDOW_MS = 5 * MINUTE;

const FRENCH = {
  days: ['dimanche', 'lundi', 'mardi', 'mercredi', 'jeudi', 'vendredi', 'samedi'],
  months: ['janv.', 'fév.', 'mars', 'avr.', 'mai', 'juin', 'juil.', 'août', 'sept.', 'oct.', 'nov.', 'déc.'],
};
const ENGLISH = {
  days: ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'],
  months: ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'],
};

const namesIn = (language: string) => (language === 'en' ? ENGLISH : FRENCH);

export const formatTime = heureCourte;
export const isSameDay = memeJour;

export const isWithin5Min = (a: DateLue, b: DateLue) =>
  Math.abs(new Date(a).getTime() - new Date(b).getTime()) < GROUPING_WINDOW_MS;

export const nomDuJour = (date: Date, language: string) => namesIn(language).days[date.getDay()] ?? '';

export function getDateLabel(iso: string, t: TFunction, language: string, now = serverNow()): string {
  const day = new Date(iso);
  const today = new Date(now);
  const daysAgo = joursEntre(day, today);
  // A time that can't be read is sorted last.
  if (daysAgo <= 0 || Number.isNaN(daysAgo)) return t('directChat.today');
  if (daysAgo === 1) return t('directChat.yesterday');
  if (daysAgo < 7) return nomDuJour(day, language).replace(/^./, (first) => first.toUpperCase());
  const date = `${day.getDate()} ${namesIn(language).months[day.getMonth()]}`;
  return day.getFullYear() === today.getFullYear() ? date : `${date} ${day.getFullYear()}`;
}
