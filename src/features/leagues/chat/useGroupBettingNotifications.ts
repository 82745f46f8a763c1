import { useQueryClient } from '@tanstack/react-query';
import type { Row } from '#/core/api/servedRows';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import { toast } from '#/core/toast';
import { normaliserVisibilite } from '#/features/leagues/betVisibility';
import { i18n } from '#/i18n/i18n';
import { makeSystemMessage, placedLine, resolvedLine } from './betLines';
import { ajouterAuFilDuGroupe, groupThreads } from './groupThreads';

const { activity, bets, detail, events, leaderboard } = queryKeys.groups;

/** A missing visibility reads as public: don't `listen` before the league is loaded. */
export function useGroupBettingNotifications(id: string, visibility: string | undefined, listen = true) {
  const client = useQueryClient();
  const isHere = (pushed: Row | null | undefined): pushed is Row => listen && pushed?.groupId === id;
  const addLine = (line: string) =>
    groupThreads.writeLive(client, id, (live) => ajouterAuFilDuGroupe(live, makeSystemMessage(id, line)));

  useSocketEvent('group:bet_placed', (bet?: Row) => {
    if (!isHere(bet)) return;
    invalidate(client, events(id), bets(id), activity(id));
    const { line, username, event } = placedLine(bet, normaliserVisibilite(visibility));
    addLine(line);
    toast.info(
      i18n.t('groups.liveBetNotification', { username: username ?? i18n.t('refonteV2.ligue.unMembre'), event }),
    );
  });

  useSocketEvent('group:event_resolved', (result?: Row) => {
    if (!isHere(result)) return;
    invalidate(client, events(id), bets(id), activity(id), leaderboard(id), detail(id));
    addLine(resolvedLine(result, normaliserVisibilite(visibility)));
  });
}
