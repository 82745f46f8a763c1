import type { TFunction } from 'i18next';
import { formatZuv } from '#/core/format/amounts';
import {
  type CleDeFiltre,
  type FiltresZarnel,
  libelleFiltre,
  TRANCHES_MONTANT,
} from '#/features/betting/history/betFilters';

const { moyenMin, moyenMax } = TRANCHES_MONTANT;

/** What a band of stakes means, in figures; null for all of them. */
export function trancheEnChiffres(t: TFunction, band: FiltresZarnel['amountRange']): string | null {
  const [min, max] = [formatZuv(moyenMin), formatZuv(moyenMax)];
  switch (band) {
    case 'small':
      return t('refonteV2.mesParis.trancheMoins', { montant: min });
    case 'medium':
      return t('refonteV2.mesParis.trancheEntre', { min: formatZuv(moyenMin, { unite: false }), max });
    case 'large':
      return t('refonteV2.mesParis.tranchePlus', { montant: max });
    default:
      return null;
  }
}

interface PuceDeFiltre {
  cle: CleDeFiltre;
  libelle: string;
}

/** The filters that keep something from the list, each in words that stand alone. */
export function pucesDesFiltres(t: TFunction, filtres: FiltresZarnel): PuceDeFiltre[] {
  return (['result', 'period', 'amountRange'] as const)
    .filter((cle) => filtres[cle] !== 'all')
    .map((cle) => ({
      cle,
      libelle:
        (cle === 'amountRange' && trancheEnChiffres(t, filtres.amountRange)) || libelleFiltre(t, cle, filtres[cle]),
    }));
}
