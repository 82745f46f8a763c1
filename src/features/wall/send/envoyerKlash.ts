import { toApiError } from '#/core/api/apiErrors';
import { instantDe } from '#/core/format/dates';
import { useWrite } from '#/core/write/useWrite';
import { useUserId } from '#/features/auth/useAuth';
import { getConversationMessages, sendDirectMessage } from '#/features/chat/conversations/conversationsApi';
import { getGroupMessages, sendGroupMessage } from '#/features/leagues/chat/leagueChatApi';
import type { Destinataire } from './recipients';

const CODE_PARTAGE_FERME = 'wall_share_disabled';

export const estPartageKlashFerme = (failure: unknown) => toApiError(failure).code === CODE_PARTAGE_FERME;

interface Envoi {
  destinataire: Destinataire;
  wallBetId: string;
  message: string;
}

const REQUETES = {
  discussion: { envoyer: sendDirectMessage, lire: getConversationMessages },
  groupe: { envoyer: sendGroupMessage, lire: getGroupMessages },
};

/** Sends a klash to one chat. Whoever sends it to several tells what came of them together. */
export function useEnvoyerKlash() {
  const memberId = useUserId();
  return useWrite({
    mutationFn: ({ destinataire: { genre, id }, wallBetId, message }: Envoi) =>
      REQUETES[genre].envoyer(id, message.trim(), { type: 'WALLBET_SHARE', wallBetId, silent: true }),
    lookUp: async ({ destinataire: { genre, id, dernierMessage = 0 }, wallBetId }) => {
      const { messages } = await REQUETES[genre].lire(id);
      // An older one was sent before the last message that the list knew.
      const answer = messages.find(
        (un) =>
          un.senderId === memberId &&
          (un.wallBetId ?? un.wallBet?.id) === wallBetId &&
          (instantDe(un.createdAt) ?? 0) > dernierMessage,
      );
      return answer ? { answer } : null;
    },
    refusal: null,
  });
}
