import { FINE } from '#/core/format/amounts';
import type { Bet } from '#/features/betting/rules/bet';

/** What a bet that one opponent took whole really pays; null for any other bet. Amounts are in hundredths of a ZUV. */
export function gainReel(bet: Bet | null | undefined, pris: number) {
  const [match, ...others] = bet?.matches ?? [];
  if (bet?.status !== 'MATCHED' || !match || others.length > 0 || match.amount !== pris) return null;
  const { potentialWin, potentialCommission } = bet;
  if (typeof potentialWin !== 'number' || !Number.isFinite(potentialWin) || pris <= 0) return null;
  const commission = typeof potentialCommission === 'number' ? potentialCommission : null;
  const gross = potentialWin + (commission ?? 0);
  return {
    gainNet: potentialWin - pris,
    commission,
    /** With one decimal. */
    tauxPct: commission !== null && gross > 0 ? Math.round((commission / gross) * 1000) / 10 : null,
  };
}

/** What a member can read out to the support team. */
export const referenceDuPari = (betId: string) => betId.replaceAll('-', '').slice(-8).toUpperCase();

/** A rate with one decimal at most. */
export function formatTaux(percent: number, language: string): string {
  const text = String(Math.round(percent * 10) / 10);
  return language === 'en' ? `${text}%` : `${text.replace('.', ',')}${FINE}%`;
}

export const CLES_REGLE_COMMISSION = {
  commissionCourte: 'refonte.pari.commissionCourte',
  noteBlocage: 'refonte.pari.noteBlocage',
} as const;
