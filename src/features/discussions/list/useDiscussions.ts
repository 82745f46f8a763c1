import { useQuery } from '@tanstack/react-query';
import { conversationsQuery } from '#/features/chat/conversations/conversationQueries';
import { useDiscussionsMasquees, useSuiviDesMasquages } from '#/features/chat/conversations/hiddenConversations';
import {
  appliquerFiltreDiscussions,
  buildDiscussionList,
  type DiscussionFilter,
  estNonLue,
  filterDiscussions,
} from '#/features/discussions/discussionList';
import { myGroupsQuery } from '#/features/leagues/leagueQueries';
import { useBlockedAsRead } from '#/features/social/moderation/blocks';

export interface ListFailure {
  reessayer: () => void;
  /** What failed has never been loaded. */
  sansCache: boolean;
  enCours: boolean;
}

/** The chats to show under a filter and a search, and how their loading stands. */
export function useDiscussions(currentUserId: string, filtre: DiscussionFilter, search: string, actif: boolean) {
  // A hidden scene isn't drawn again for each message. The tab's badge keeps both lists up to date meanwhile.
  const reading = { enabled: currentUserId !== '', subscribed: actif };
  const direct = useQuery({ ...conversationsQuery, ...reading });
  const leagues = useQuery({ ...myGroupsQuery, ...reading });
  const hidden = useDiscussionsMasquees({ enabled: actif && filtre === 'masquees' });
  useSuiviDesMasquages();

  const withBlockedRead = useBlockedAsRead();
  const all = buildDiscussionList(withBlockedRead(direct.data), leagues.data, currentUserId).items;
  const hiddenItems = buildDiscussionList(withBlockedRead(hidden.data), undefined, currentUserId).items;
  const items = filterDiscussions(appliquerFiltreDiscussions(all, hiddenItems, filtre), search);

  const sources = { toutes: [direct, leagues], nonLus: [direct, leagues], ligues: [leagues], masquees: [hidden] }[
    filtre
  ];
  const failed = sources.filter(({ isError, isPending, isPaused }) => isError || (isPending && isPaused));
  const panne: ListFailure | undefined =
    failed.length > 0
      ? {
          reessayer: () => {
            for (const { refetch } of failed) void refetch();
          },
          sansCache: failed.some(({ data }) => data === undefined),
          enCours: failed.some(({ isFetching }) => isFetching),
        }
      : undefined;

  return {
    items,
    panne,
    loading: sources.some(({ isLoading }) => isLoading),
    compteNonLus: all.filter(estNonLue).length,
    loadedAt: direct.dataUpdatedAt,
  };
}
