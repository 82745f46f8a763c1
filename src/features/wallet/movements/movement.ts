import { safeNumber } from '#/core/format/amounts';
import { formatHeure, formatJourEtHeure, instantDe, jourCalendaire } from '#/core/format/dates';
import { isUsable, type Transaction, type WinBreakdown } from '#/features/wallet/records';
import { i18n } from '#/i18n/i18n';
import {
  isKnownType,
  libelleDeTransaction,
  mouvementInformatif,
  resolveTxLabelKey,
  type TransactionType,
  titreMouvementMasque,
} from './transactionTypes';

const ICONE_DU_MOUVEMENT: Record<TransactionType, string> = {
  WIN_PAYOUT: 'trophy-outline',
  BET_PLACED: 'target-outline',
  WALL_LOCKED: 'lightning',
  WALL_PROPOSAL_LOCKED: 'lightning',
  WALL_RELEASED: 'arrow-undo-outline',
  WALL_PROPOSAL_RELEASED: 'arrow-undo-outline',
  BET_REFUNDED: 'arrow-undo-outline',
  BET_CANCELLED: 'arrow-undo-outline',
  WITHDRAWAL_REVERSED: 'arrow-undo-outline',
  COMMISSION: 'receipt-outline',
  BET_CANCEL_PENALTY: 'receipt-outline',
  WITHDRAWAL_FEE: 'receipt-outline',
  BONUS: 'gift-outline',
  REFERRAL_BONUS: 'gift-outline',
  SHOP_PURCHASE: 'bag-outline',
  DEPOSIT: 'arrow-down',
  ZUV_PURCHASE: 'arrow-down',
  WITHDRAWAL: 'arrow-up',
  WITHDRAWAL_PENDING: 'arrow-up',
};
const ICONE_INCONNUE = 'help-circle-outline';

export const iconOfMovement = (type: string) => (isKnownType(type) ? ICONE_DU_MOUVEMENT[type] : ICONE_INCONNUE);

export function sensDuMouvement({ type, isCredit, amount }: Transaction): 'entree' | 'sortie' | 'info' {
  if (mouvementInformatif(type)) return 'info';
  return (typeof isCredit === 'boolean' ? isCredit : amount > 0) ? 'entree' : 'sortie';
}

/** Signed by its direction, whatever sign it came with. */
export function montantAffiche(tx: Transaction): number {
  const size = Math.abs(safeNumber(tx.amount));
  return sensDuMouvement(tx) === 'sortie' && size > 0 ? -size : size;
}

/** Null when it can't be read: a sum passes over it, but its row must not say that nothing moved. */
export const montantConnu = (tx: Transaction) => (isUsable(tx.amount) ? montantAffiche(tx) : null);

export const estTypeGagne = (type: string) => ['WIN_PAYOUT', 'BONUS', 'REFERRAL_BONUS'].includes(type);

export const estArgentGagne = (tx: Transaction) => estTypeGagne(tx.type) && montantAffiche(tx) > 0;

export const soldeApres = ({ balanceAfter }: Transaction) => (isUsable(balanceAfter) ? balanceAfter : null);

export function soldeAvant(tx: Transaction): number | null {
  const after = soldeApres(tx);
  if (after === null || !isUsable(tx.amount) || sensDuMouvement(tx) === 'info') return null;
  return after - montantAffiche(tx);
}

/** Only one that adds up to the amount paid. */
export function detailDuGain({ type, amount, breakdown }: Transaction): WinBreakdown | null {
  if (type !== 'WIN_PAYOUT' || !breakdown) return null;
  const { stakeReturned, netGain, commission } = breakdown;
  const addsUp = [stakeReturned, netGain, commission].every(isUsable) && stakeReturned + netGain === Math.abs(amount);
  return addsUp ? breakdown : null;
}

/** In percent of the payout before commission. */
export function tauxDeCommission({ stakeReturned, netGain, commission }: WinBreakdown): number | null {
  const gross = stakeReturned + netGain + commission;
  return gross > 0 && commission > 0 ? (commission * 100) / gross : null;
}

export const referenceDuMouvement = ({ reference, id }: Transaction) =>
  (typeof reference === 'string' && reference.trim()) || id.replace(/-/g, '').slice(0, 8).toUpperCase();

/** `count` is for a line that stands for several payouts. */
export function titreDuMouvement(tx: Transaction, count = 1): string {
  if (tx.type === 'WIN_PAYOUT') return i18n.t('refonte.portefeuille.releve.pariGagne', { count });
  return i18n.t(tx.type === 'BET_PLACED' ? 'refonte.portefeuille.releve.misePlacee' : resolveTxLabelKey(tx));
}

export const precisionDuMouvement = (tx: Transaction, masque: boolean) =>
  masque ? titreMouvementMasque(tx, '') : libelleDeTransaction(tx, '');

export const statutDuMouvement = ({ type }: Transaction) => (type === 'WITHDRAWAL_PENDING' ? 'enCours' : null);

export function cibleDuMouvement({ referenceId, referenceType }: Transaction) {
  if (!referenceId) return null;
  if (referenceType === 'wall_bet') return { ecran: 'WallBetDetail', wallBetId: referenceId } as const;
  const isBet = referenceType === 'bet' || referenceType === 'cascade-bet';
  return isBet ? ({ ecran: 'BetDetail', betId: referenceId } as const) : null;
}

export function dateDuMouvement(createdAt: string, now: number): string {
  if (instantDe(createdAt) === null) return '';
  const day = jourCalendaire(createdAt, now);
  if (day === 'plusTot') return formatJourEtHeure(createdAt);
  const heure = formatHeure(createdAt);
  return i18n.t(day === 'hier' ? 'refonte.date.hierA' : 'refonteV2.historique.aujourdhuiA', { heure });
}
