import { useQueryClient } from '@tanstack/react-query';
import type { Row } from '#/core/api/servedRows';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import { toast } from '#/core/toast';
import type { SystemMessageContent } from '#/features/chat/bubbles/systemContent';
import { groupThreads } from '#/features/chat/messages/threads';
import { normaliserVisibilite } from '#/features/leagues/betVisibility';
import { i18n } from '#/i18n/i18n';
import { makeSystemMessage, placedLine, pushedBet, resolvedLine } from './betLines';
import { ajouterAuFilDuGroupe } from './groupThreads';

/**
 * The lines and toasts of the league's chat. `routeGroupEvents` keeps the figures.
 * A missing visibility reads as public: don't `listen` before the league is loaded.
 */
export function useGroupBettingNotifications(id: string, visibility: string | undefined, listen = true) {
  const client = useQueryClient();
  const isHere = (pushed: Row | null | undefined): pushed is Row => listen && pushed?.groupId === id;
  const addLine = (...line: [content: string, bet?: SystemMessageContent]) =>
    groupThreads.writeLive(client, id, (live) => ajouterAuFilDuGroupe(live, makeSystemMessage(id, ...line)));

  useSocketEvent('group:bet_placed', (bet?: Row) => {
    if (!isHere(bet)) return;
    const shown = normaliserVisibilite(visibility);
    const { line, username, event } = placedLine(bet, shown);
    addLine(line, pushedBet(bet, shown));
    toast.info(
      i18n.t('groups.liveBetNotification', { username: username ?? i18n.t('refonteV2.ligue.unMembre'), event }),
    );
  });

  useSocketEvent('group:event_resolved', (result?: Row) => {
    if (!isHere(result)) return;
    addLine(resolvedLine(result, normaliserVisibilite(visibility)));
  });
}
