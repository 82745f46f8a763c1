import type { Horodatage } from '#/features/chat/cards/HeureDeCarte';
import type { JoueurDefi } from '#/features/social/challenges/challenge';

export type EtatDuDefi = 'envoye' | 'recu' | 'apparie' | 'resolu' | 'decline' | 'expire';

export const attendSaReponse = (etat: EtatDuDefi) => etat === 'envoye' || etat === 'recu';
export const estEteint = (etat: EtatDuDefi) => etat === 'decline' || etat === 'expire';

export const OPACITE_ETEINTE = 0.55;

/** A challenge as one of its two members sees it. Amounts are in hundredths of a ZUV. */
export interface DefiMontre {
  etat: EtatDuDefi;
  sortant: boolean;
  titre: string;
  vignetteUrl?: string | null;
  /** What each of the two stakes. */
  montant: number;
  moi: JoueurDefi;
  eux: JoueurDefi;
  monIssue: string;
  sonIssue: string;
  jeLance?: boolean;
  /** From when to when it waits for its answer. */
  debutIso?: string;
  expiresAt?: string | null;
  /** The day on which it should be settled, as it is shown. */
  reglement?: string;
  gagne?: boolean;
  /** Settled without a winner. */
  nul?: boolean;
  gainNet?: number;
  commission?: number;
}

/** Each is offered in the states that it belongs to, and only when it is given. */
export interface ActionsDuDefi {
  onAccept?: () => void;
  onDecline?: () => void;
  onCancel?: () => void;
  /** Opens the event. */
  onPress?: () => void;
  onViewChallenge?: () => void;
}

export type CarteDeDefiProps = DefiMontre & ActionsDuDefi & Horodatage;
