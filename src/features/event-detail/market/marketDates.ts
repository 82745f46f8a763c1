import type { TFunction } from 'i18next';
import { formatHeure, formatJour, instantDe } from '#/core/format/dates';

/** Nothing for a date that can't be read. */
export function jourEtHeure(iso: string | null | undefined): string {
  const instant = instantDe(iso);
  return instant === null ? '' : `${formatJour(iso)} · ${formatHeure(instant)}`;
}

interface Dates {
  bettingClosesAt?: string | null;
  resultAvailableAt?: string | null;
}

export function lignesDesDates({ bettingClosesAt, resultAvailableAt }: Dates, t: TFunction) {
  const lignes = [
    bettingClosesAt && { libelle: t('refonteV2.detail.finDesParis'), valeur: jourEtHeure(bettingClosesAt) },
    resultAvailableAt && { libelle: t('refonte.klash.prise.resultatAttendu'), valeur: formatJour(resultAvailableAt) },
  ].filter((ligne) => typeof ligne === 'object' && ligne !== null);
  if (lignes.length === 0) return [];
  return [...lignes, { libelle: t('refonteV2.detail.contestation'), valeur: t('refonteV2.detail.contestationDelai') }];
}
