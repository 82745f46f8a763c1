import type { TFunction } from 'i18next';
import { instantDe, localeDesDates } from '#/core/format/dates';
import { formateurDate } from '#/core/format/localeFormatters';

export function memberSince(iso: string | undefined, t: TFunction) {
  const joined = instantDe(iso);
  if (joined === null) return;
  const date = formateurDate(localeDesDates(), { month: 'long', year: 'numeric' }).format(joined);
  return t('refonte.profil.entete.membreDepuis', { date });
}
