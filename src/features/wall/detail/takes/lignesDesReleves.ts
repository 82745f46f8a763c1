import { isFiniteNumber } from '#/features/wall/api/wallAnswers';
import type { KlashTake } from '#/features/wall/klash';

export const MONTANTS_RELEVES_MASQUES_APRES_REGLEMENT = true;

export interface LigneDeReleve {
  cle: string;
  nom: string | null;
  userId: string | null;
  avatarUrl: string | null;
  estMoi: boolean;
  montant: number;
  quand: string;
  /** The viewer's bet in this take, as its taker or as the poster. */
  monPariId: string | null;
}

export const lignesDesReleves = (releves: readonly KlashTake[], estPosteur: boolean): LigneDeReleve[] =>
  releves.map(({ amount, createdAt, user, betId, posterBetId }, rang) => ({
    cle: `${createdAt}-${rang}`,
    nom: user?.username ?? null,
    userId: user?.id ?? null,
    avatarUrl: user?.avatarUrl ?? null,
    estMoi: !estPosteur && Boolean(betId),
    montant: amount,
    quand: createdAt,
    monPariId: (estPosteur ? posterBetId : betId) || null,
  }));

export function resteARelever(statut: string, remainingAmount?: number | null, remaining?: number | null) {
  const reste = remainingAmount ?? remaining;
  return statut === 'OPEN' && isFiniteNumber(reste) && reste > 0 ? reste : null;
}

/** Each is absent where the app has no such screen. */
export interface PortesDeReleve {
  onOuvrirPari: ((betId: string) => void) | undefined;
  onOuvrirProfil: ((userId: string) => void) | undefined;
}

/** A row leads to the viewer's own bet, else to the taker. */
export function porteDuReleve({ monPariId, userId }: LigneDeReleve, { onOuvrirPari, onOuvrirProfil }: PortesDeReleve) {
  if (monPariId) return onOuvrirPari && (() => onOuvrirPari(monPariId));
  return userId ? onOuvrirProfil && (() => onOuvrirProfil(userId)) : undefined;
}
