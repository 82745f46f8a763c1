import type { TFunction } from 'i18next';
import { formatZuv } from '#/core/format/amounts';
import type { LigneCeremonie } from '#/features/ceremonies/kit/RegistreCeremonie';

/** In hundredths, but for the experience. */
export interface WinFigures {
  /** The stake. */
  amount?: number;
  winAmount?: number;
  xpGained?: number;
}

export function winLedger({ amount = 0, winAmount = 0, xpGained = 0 }: WinFigures, t: TFunction) {
  const lignes: LigneCeremonie[] = [];
  if (amount > 0) lignes.push({ libelle: t('refonteV2.notifsCeremonies.misesRendues'), valeur: formatZuv(amount) });
  if (amount > 0 && winAmount >= amount) {
    lignes.push({ libelle: t('bets.netGain'), valeur: formatZuv(winAmount - amount, { signe: true }) });
  }
  if (xpGained > 0) {
    lignes.push({ libelle: t('xp.progress'), valeur: t('profile.succes.rewardXp', { xp: xpGained }), or: true });
  }
  return lignes;
}
