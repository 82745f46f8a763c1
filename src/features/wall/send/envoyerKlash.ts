import { toApiError } from '#/core/api/apiErrors';
import { sendDirectMessage } from '#/features/chat/conversations/conversationsApi';
import { sendGroupMessage } from '#/features/leagues/chat/leagueChatApi';
import type { Destinataire } from './recipients';

const CODE_PARTAGE_FERME = 'wall_share_disabled';

export interface ResultatEnvoiKlash {
  reussis: Destinataire[];
  echecs: Destinataire[];
  partageFerme: boolean;
}

export const estPartageKlashFerme = (erreur: unknown) => toApiError(erreur).code === CODE_PARTAGE_FERME;

/** To all chats at once. It never fails: it tells which of them did. */
export async function envoyerKlash(
  destinataires: readonly Destinataire[],
  wallBetId: string,
  message: string,
): Promise<ResultatEnvoiKlash> {
  const envois = await Promise.allSettled(
    destinataires.map(async ({ genre, id }) => {
      const envoyer = genre === 'discussion' ? sendDirectMessage : sendGroupMessage;
      await envoyer(id, message.trim(), { type: 'WALLBET_SHARE', wallBetId, silent: true });
    }),
  );
  return {
    reussis: destinataires.filter((_, place) => envois[place]?.status === 'fulfilled'),
    echecs: destinataires.filter((_, place) => envois[place]?.status === 'rejected'),
    partageFerme: envois.some((envoi) => envoi.status === 'rejected' && estPartageKlashFerme(envoi.reason)),
  };
}
