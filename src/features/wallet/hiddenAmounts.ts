import { formatZuv } from '#/core/format/amounts';
import { MASQUE } from '#/core/money/balanceHiding';
import { i18n } from '#/i18n/i18n';

export const MASQUE_MONTANT = MASQUE;
export const UNKNOWN_AMOUNT = '—';

export interface AmountTexts {
  shown: string;
  /** For a screen reader: always with the unit. */
  spoken: string;
}

export const hiddenAmount = (): AmountTexts => ({
  shown: MASQUE_MONTANT,
  spoken: i18n.t('refonte.portefeuille.montantMasque'),
});

/** What is seen and what is heard of an amount are hidden together. Null is an amount that the server didn't give. */
export function amountTexts(
  centimes: number | null,
  masque: boolean,
  { signe = false, unite = false } = {},
): AmountTexts {
  if (masque) return hiddenAmount();
  if (centimes === null) return { shown: UNKNOWN_AMOUNT, spoken: UNKNOWN_AMOUNT };
  return { shown: formatZuv(centimes, { signe, unite }), spoken: formatZuv(centimes, { signe }) };
}
