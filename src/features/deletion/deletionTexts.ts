import type { TFunction } from 'i18next';
import { instantDe } from '#/core/format/dates';
import { formateurDate, localeIntl } from '#/core/format/localeFormatters';
import { failureText } from '#/core/write/failures';
import { cleRefusSuppression } from './deletionRules';

export const messageDeRefus = (failure: unknown, t: TFunction) => failureText(failure, t(cleRefusSuppression(failure)));

export const formatCompteARebours = (seconds: number) =>
  `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;

/** The day and its month in full; empty for a time that can't be read. */
export function dayAndMonth(iso: string, language: string) {
  const instant = instantDe(iso);
  return instant === null ? '' : formateurDate(localeIntl(language), { day: 'numeric', month: 'long' }).format(instant);
}
