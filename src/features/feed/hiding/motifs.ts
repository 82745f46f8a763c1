import type { HideReason, HideScope } from '#/features/feed/api/hidingApi';

export const RAISON_SERVEUR = {
  auteur: 'not_interested_author',
  sujet: 'not_interested_topic',
  tropSurLeSujet: 'too_much_topic',
  dejaVu: 'already_seen',
  spam: 'spam',
  offensant: 'offensive',
} as const satisfies Record<string, HideReason>;

export type Motif = keyof typeof RAISON_SERVEUR;

export const MOTIFS_PUBLICATION = ['auteur', 'sujet', 'tropSurLeSujet', 'dejaVu', 'spam', 'offensant'] as const;
export const MOTIFS_EVENEMENT = ['sujet', 'tropSurLeSujet', 'dejaVu'] as const;

/** What is said once a reason is given: only what the server has really muted is promised. */
export function cleDuRetenu({ motif, portee }: { motif: Motif | null; portee: HideScope | null }) {
  if (motif === 'auteur' && portee?.mutedAuthorId) return 'feed.masque.retenu.auteur';
  if (motif === 'sujet' && portee?.mutedThematic) return 'feed.masque.retenu.sujet';
  if (motif === 'tropSurLeSujet' && portee?.mutedThematic) return 'feed.masque.retenu.tropSurLeSujet';
  return 'feed.masque.merci';
}
