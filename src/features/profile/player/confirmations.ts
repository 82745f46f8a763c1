import type { TFunction } from 'i18next';
import type { FriendshipStatus } from '#/features/members/friendshipStatus';

export type Confirmation = 'bloquer' | 'nePlusSuivre' | 'annulerDemande' | 'ajouterQr';

const KEYS = {
  bloquer: ['social.blockConfirmTitle', 'social.blockConfirmMessage', 'common.cancel', 'social.block'],
  nePlusSuivre: ['follow.unfollow', 'profile.relation.nePlusSuivreQuestion', 'common.cancel', 'follow.unfollow'],
  annulerDemande: [
    'profile.relation.annulerDemandeTitre',
    'profile.relation.annulerDemandeQuestion',
    'common.cancel',
    'profile.relation.annulerDemande',
  ],
  ajouterQr: [
    'refonte.carteProfil.ajouterTitre',
    'refonte.carteProfil.ajouterTexte',
    'refonte.carteProfil.plusTard',
    'refonte.carteProfil.ajouter',
  ],
} as const;

export function dialogueDeConfirmation(pending: Confirmation | undefined, pseudo: string, t: TFunction) {
  if (!pending) return;
  const [title, sentence, cancel, confirm] = KEYS[pending];
  const names = { username: pseudo, pseudo };
  return { titre: t(title, names), phrase: t(sentence, names), annuler: t(cancel), confirmer: t(confirm) };
}

/** Both run the relation's one action: asked in another state, a yes to "add" would withdraw the request. */
export function stillApplies(pending: Confirmation, statut: FriendshipStatus) {
  if (pending === 'ajouterQr') return statut === 'NONE' || statut === 'PENDING_RECEIVED';
  return pending !== 'annulerDemande' || statut === 'PENDING_SENT';
}
