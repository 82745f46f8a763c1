import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import { OfflineError } from '#/core/network/offlineError';
import type { Group } from '#/features/leagues/group';
import { type LeagueBet, placeLeagueBet } from '#/features/leagues/leagueBet';
import { envoyerDefiDeLigue, PariSansReponseError } from '#/features/leagues/leagueChallenge';
import { relireLigue } from '#/features/leagues/leagueQueries';
import { readChallengeRefusal } from '#/features/leagues/readChallengeRefusal';
import { LazyChallengeModal } from '#/features/social/challenges/challengeSheets';
import type { SubmitToLeague } from '#/features/social/challenges/send/useLeagueSending';
import { useFeuilleRetenue } from '#/ui/sheets/useFeuilleRetenue';
import type { GroupMessageInput } from './useGroupSending';

async function stake(client: QueryClient, bet: LeagueBet, opening: object) {
  const outcome = await placeLeagueBet(client, bet, opening);
  if (outcome.type === 'offline') throw new OfflineError();
  if (outcome.type === 'unknown') throw new PariSansReponseError();
  if (outcome.type === 'refused') throw outcome.failure;
}

/** `open` shows the page on which the league is challenged; the chat draws `sheet`. */
export function useLeagueChallenge(
  groupId: string,
  group: Group | undefined,
  publish: (card: GroupMessageInput) => Promise<unknown>,
) {
  const client = useQueryClient();
  const { cible, ouverte, ouvrir, fermer, liberer } = useFeuilleRetenue<{ name: string }>();

  const submit: SubmitToLeague = (eventId, issue, montant) =>
    envoyerDefiDeLigue(
      { eventId, issue, montant },
      {
        relireLigue: () =>
          relireLigue(client, groupId).then((league) => ({
            politique: league.eventCreationPolicy,
            role: league.myRole,
          })),
        placerPari: (bet) => stake(client, { ...bet, groupId }, cible ?? {}),
        publierCarte: (card) => publish({ ...card, challengeIssue: issue }),
        surRefusServeur: () => invalidate(client, queryKeys.groups.detail(groupId)),
      },
    );

  const sheet = cible && (
    <LazyChallengeModal
      apresDescente={liberer}
      groupName={cible.name}
      onClose={fermer}
      onSubmit={submit}
      readRefusal={readChallengeRefusal}
      stakeRules={group}
      visible={ouverte}
    />
  );
  return { open: ouvrir, sheet };
}
