import type { Conversation } from '#/features/chat/conversations/conversation';
import { normaliserRecherche } from '#/features/events/pickers/normaliserRecherche';
import { chatTargets, type PickerTarget } from '#/features/feed/cards/sheets/pickerTargets';
import type { Group } from '#/features/leagues/group';

export const PLAFOND_DESTINATAIRES = 10;

/** A chat that can receive a klash. */
export interface Destinataire {
  genre: 'discussion' | 'groupe';
  id: string;
  nom: string;
  avatarUrl: string | null;
  /** The other member of a direct chat. */
  membre?: string;
  emoji?: string;
  /** When the last message came that the list knows of. */
  dernierMessage?: number;
}

export const cleDestinataire = ({ genre, id }: Destinataire) => `${genre}:${id}`;

const enDestinataire = ({
  type,
  targetId,
  name,
  avatarUrl,
  memberId,
  fallbackEmoji,
  fallbackChar,
  sortAt,
}: PickerTarget): Destinataire => ({
  genre: type === 'dm' ? 'discussion' : 'groupe',
  id: targetId,
  nom: name,
  avatarUrl,
  dernierMessage: sortAt,
  ...(memberId && { membre: memberId }),
  ...(fallbackEmoji && { emoji: fallbackChar }),
});

/** The liveliest first. A chosen one stays, whatever is searched. */
export function listerDestinataires(
  conversations: readonly Conversation[],
  ligues: readonly Group[],
  memberId: string,
  recherche: string,
  choisis: ReadonlySet<string> = new Set(),
): Destinataire[] {
  const cherche = normaliserRecherche(recherche);
  return chatTargets(conversations, ligues, memberId)
    .sort((un, autre) => autre.sortAt - un.sortAt)
    .map(enDestinataire)
    .filter((un) => normaliserRecherche(un.nom).includes(cherche) || choisis.has(cleDestinataire(un)));
}

export function basculerDestinataire(selection: readonly Destinataire[], destinataire: Destinataire) {
  const autres = selection.filter((un) => cleDestinataire(un) !== cleDestinataire(destinataire));
  if (autres.length < selection.length) return autres;
  return selection.length >= PLAFOND_DESTINATAIRES ? selection : [...selection, destinataire];
}
