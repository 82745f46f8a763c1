import type { TFunction } from 'i18next';
import { formatZuv } from '#/core/format/amounts';
import type { LigneChiffreProps } from './blocks/LigneChiffre';

/** Stands for a figure that nobody knows yet: a 0 would be a promise. */
export const INCONNU = '—';

/** A gain that the result can only raise. */
export const auMoins = (centimes: number, t: TFunction) =>
  `${t('refonte.pari.auMoins')} ${formatZuv(centimes, { signe: true })}`;

export const commissionRetenue = (centimes: number | null | undefined) =>
  centimes == null ? INCONNU : formatZuv(-centimes);

interface GainEstime {
  gainNet: number | null;
  commission: number | null;
  libelleCommission: string;
}

/** What a won bet brings, and what is kept of it. The floor holds with an opponent: the common pot may pay less. */
export const lignesDuGain = (
  { gainNet, commission, libelleCommission }: GainEstime,
  t: TFunction,
): LigneChiffreProps[] => [
  {
    libelle: t('refonte.pari.gainNet'),
    valeur: gainNet === null ? INCONNU : auMoins(gainNet, t),
    gain: gainNet !== null,
  },
  { libelle: libelleCommission, valeur: commissionRetenue(commission) },
];
