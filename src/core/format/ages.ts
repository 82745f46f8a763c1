import type { TFunction } from 'i18next';
import { serverNow } from '#/core/serverClock';
import { i18n } from '#/i18n/i18n';
import {
  dateCourte,
  HEURE,
  heureCourte,
  instantDe,
  JOUR,
  jourCalendaire,
  joursEntre,
  localeDesDates,
  MINUTE,
  memeJour,
} from './dates';
import { formateurDate, localeIntl } from './localeFormatters';

type Anciennete =
  { unite: 'now' } | { unite: 'minutes' | 'hours' | 'days'; valeur: number } | { unite: 'date'; iso: string };

export function formatIlYa(iso: string, now: number, { avecLe = false }: { avecLe?: boolean } = {}): string {
  const instant = instantDe(iso);
  if (instant === null) return '';
  const age = now - instant;
  if (age < MINUTE) return i18n.t('refonte.date.instant');
  if (age < HEURE) return i18n.t('refonte.date.ilYaMinutes', { count: Math.floor(age / MINUTE) });
  const day = jourCalendaire(iso, now);
  if (day === 'aujourdhui') return i18n.t('refonte.date.ilYaHeures', { count: Math.floor(age / HEURE) });
  if (day === 'hier') return i18n.t('refonte.date.hierA', { heure: heureCourte(instant) });
  const date = dateCourte(instant, localeDesDates(), now);
  return avecLe ? i18n.t('refonte.date.leJour', { date }) : date;
}

/** `tick` is the time of a clock that draws the label anew. It may lag behind, so the later time counts. */
const timeAt = (tick: number) => Math.max(tick, serverNow());

/** Null for a time more than two minutes ahead: a phone's clock may be that wrong, no more. */
export function anciennete(iso?: string | null, tick = 0): Anciennete | null {
  const instant = instantDe(iso);
  if (!iso || instant === null) return null;
  const age = timeAt(tick) - instant;
  if (age < -2 * MINUTE) return null;
  if (age < MINUTE) return { unite: 'now' };
  if (age < HEURE) return { unite: 'minutes', valeur: Math.floor(age / MINUTE) };
  if (age < JOUR) return { unite: 'hours', valeur: Math.floor(age / HEURE) };
  if (age < 7 * JOUR) return { unite: 'days', valeur: Math.floor(age / JOUR) };
  return { unite: 'date', iso };
}

export function traduireAnciennete(
  iso: string | null | undefined,
  t: TFunction,
  locale: string,
  tick = 0,
): string | null {
  const age = anciennete(iso, tick);
  if (!age) return null;
  if (age.unite === 'now') return t('common.timeAgo.now');
  if (age.unite === 'date') return t('common.timeAgo.onDate', { date: dateCourte(age.iso, locale) });
  return t(`common.timeAgo.${age.unite}`, { count: age.valeur });
}

/** For the end of a row: how long ago, then the time, then the day. */
export function formatRelativeShort(iso: string | null | undefined, t: TFunction, locale: string, tick = 0): string {
  const instant = instantDe(iso);
  if (instant === null) return '';
  const age = timeAt(tick) - instant;
  if (age < MINUTE) return t('common.timeAgo.now');
  if (age < HEURE) return t('common.timeAgo.minutes', { count: Math.floor(age / MINUTE) });
  if (memeJour(instant, serverNow())) return heureCourte(instant);
  if (age < 7 * JOUR) return formateurDate(locale, { weekday: 'short' }).format(instant);
  return formateurDate(locale, { day: '2-digit', month: '2-digit' }).format(instant);
}

export function quandLu(iso: string | null | undefined, t: TFunction, locale: string): string {
  const instant = instantDe(iso);
  if (instant === null) return '';
  const age = serverNow() - instant;
  if (age < HEURE) return formatRelativeShort(iso, t, locale);
  if (memeJour(instant, serverNow())) return t('statusArchive.aujourdhuiA', { heure: heureCourte(instant) });
  if (age < 7 * JOUR) return formateurDate(locale, { weekday: 'long' }).format(instant);
  return formateurDate(locale, { day: 'numeric', month: 'long' }).format(instant);
}

export function formatShortTimeAgo(iso: string | null | undefined, t: TFunction, tick = 0): string {
  const instant = instantDe(iso);
  if (instant === null) return '';
  const age = timeAt(tick) - instant;
  if (age < MINUTE) return t('feed.timeNow');
  if (age < HEURE) return t('feed.timeMinutes', { count: Math.floor(age / MINUTE) });
  if (age < JOUR) return t('feed.timeHours', { count: Math.floor(age / HEURE) });
  if (age < 7 * JOUR) return t('feed.timeDays', { count: Math.floor(age / JOUR) });
  return dateCourte(instant, localeIntl(i18n.language));
}

export function libelleMiseAJour(at: number | null | undefined, now: number, t: TFunction, language: string) {
  if (!at || !Number.isFinite(at)) return null;
  const heure = heureCourte(at);
  return at > now || memeJour(at, now)
    ? t('refonte.etatsSocial.aujourdhuiA', { heure })
    : t('refonte.etatsSocial.leA', { date: dateCourte(at, language, now), heure });
}

/** What stands after "since": for today the hour alone. By the phone's clock, as the cache keeps its times. */
export const depuisQuand = (instant: number, now = Date.now()) =>
  (joursEntre(instant, now) > 0 && libelleMiseAJour(instant, now, i18n.t, localeDesDates())) || heureCourte(instant);
