import type { TFunction } from 'i18next';
import { formatPctPrecis } from '#/core/format/amounts';
import { formatAmountCentimes } from '#/core/format/currency';
import { type AmountTexts, amountTexts } from '#/features/wallet/hiddenAmounts';
import { detailDuGain, soldeApres, soldeAvant, tauxDeCommission } from '#/features/wallet/movements/movement';
import type { Transaction } from '#/features/wallet/records';
import type { LigneDeRegistre } from '#/ui/controls/Registre';

/** To the hundredth, unlike the lists: here the figures have to add up. */
export function exactAmount(centimes: number | null, masque: boolean, signe = false): AmountTexts {
  if (masque || centimes === null) return amountTexts(centimes, masque);
  const shown = (signe && centimes > 0 ? '+' : '') + formatAmountCentimes(centimes);
  return { shown, spoken: `${shown} ZUV` };
}

function line(libelle: string, centimes: number, masque: boolean, signe = false): LigneDeRegistre {
  const { shown, spoken } = exactAmount(centimes, masque, signe);
  return { libelle, valeur: masque ? shown : spoken, valeurLue: spoken };
}

export function winLines(tx: Transaction, masque: boolean, t: TFunction): LigneDeRegistre[] {
  const win = detailDuGain(tx);
  if (!win) return [];
  const rate = tauxDeCommission(win);
  const commission = rate === null ? null : t('wallet.detail.commissionRate', { rate: formatPctPrecis(rate) });
  return [
    line(t('wallet.detail.stakeReturned'), win.stakeReturned, masque),
    { ...line(t('wallet.detail.netGain'), win.netGain, masque, true), gain: win.netGain > 0 },
    ...(commission ? [{ ...line(commission, -win.commission, masque), total: true }] : []),
  ];
}

export function balanceLines(tx: Transaction, masque: boolean, t: TFunction): LigneDeRegistre[] {
  const [before, after] = [soldeAvant(tx), soldeApres(tx)];
  return [
    ...(before === null ? [] : [line(t('wallet.detail.balanceBefore'), before, masque)]),
    ...(after === null ? [] : [line(t('transactions.detailBalanceAfter'), after, masque)]),
  ];
}
