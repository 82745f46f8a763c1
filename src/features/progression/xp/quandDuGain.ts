import type { TFunction } from 'i18next';
import { MINUTE } from '#/core/format/dates';
import { formateurDate } from '#/core/format/localeFormatters';

export function quandDuGain(createdAt: string | number, now: number, t: TFunction, language: string): string {
  const time = new Date(createdAt ?? Number.NaN).getTime();
  if (Number.isNaN(time)) return '';
  const minutes = Math.floor((now - time) / MINUTE);
  const hours = Math.floor(minutes / 60);
  const days = Math.floor(hours / 24);
  if (minutes < 1) return t('xp.justNow');
  if (minutes < 60) return t('xp.minutesAgo', { count: minutes });
  if (hours < 24) return t('xp.hoursAgo', { count: hours });
  if (days < 7) return t('xp.daysAgo', { count: days });
  return formateurDate(language.startsWith('en') ? 'en-GB' : 'fr-FR', { day: 'numeric', month: 'short' }).format(time);
}
