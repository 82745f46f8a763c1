import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { listOf } from '#/core/api/servedRows';
import { eachOnce } from '#/core/eachOnce';
import { useUserPosts } from '#/features/feed/queries/feedQueries';
import type { Achievement } from '#/features/members/profileRecords';
import { usePublicProfile } from '#/features/members/publicProfile';
import { succesMontrables } from '#/features/predictions/profileChoices';
import { klashsDesPages, useWallList } from '#/features/wall/queries/wallQueries';
import { useWallFlags } from '#/features/wall/wallFlags';
import { useNextPage } from '#/ui/lists/useNextPage';
import { cellulesDeLOnglet, ongletOuvert, PLAYER_TABS, type PlayerTab } from './playerTabs';

interface Load {
  isPending: boolean;
  isPaused: boolean;
  isError: boolean;
}

/** Without a network a load rests: that is a failure to the member, not a wait. */
const flagsOf = ({ isPending, isPaused, isError }: Load) => ({
  enAttente: isPending && !isPaused,
  enPanne: isError || (isPending && isPaused),
});

/** A player's three lists, and which of them is open. */
export function usePlayerTabs(userId: string) {
  const { t } = useTranslation();
  const { canRead } = useWallFlags();
  const [chosen, onChange] = useState<PlayerTab>();
  const ouvert = ongletOuvert(chosen, canRead);
  const profile = usePublicProfile(userId);
  const klashs = useWallList({ userId });
  const posts = useUserPosts(userId);
  const next = useNextPage(ouvert === 'klashs' ? klashs : posts, ouvert);

  const cells = cellulesDeLOnglet(ouvert, {
    klashs: { liste: klashsDesPages(klashs.data), ...flagsOf(klashs) },
    publications: { liste: eachOnce(posts.data?.pages.flatMap(({ data }) => data) ?? []), ...flagsOf(posts) },
    succes: {
      liste: succesMontrables(listOf(profile.data?.achievements) as Achievement[]),
      enAttente: profile.isPlaceholderData,
      enPanne: false,
    },
  });
  const onglets = PLAYER_TABS.filter((cle) => canRead || cle !== 'klashs').map((cle) => ({
    cle,
    libelle: t(`refonte.profil.onglets.${cle}`),
  }));
  const { refetch } = { klashs, publications: posts, succes: profile }[ouvert];

  return {
    tabs: { onglets, ouvert, onChange },
    cells,
    reload: refetch,
    next: ouvert === 'succes' ? undefined : next,
  };
}
