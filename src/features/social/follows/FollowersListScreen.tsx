import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { memo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Routes } from '#/core/navigation/navigationRef';
import { useOuvrirProfil } from '#/core/navigation/useOuvrirProfil';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { profilsDesPages } from '#/features/social/discovery/railPages';
import { SegmentsV2 } from '#/ui/controls/SegmentsV2';
import { LongList, type RowProps } from '#/ui/lists/LongList';
import { NextPageFooter } from '#/ui/lists/NextPageFooter';
import { TirerPourActualiser } from '#/ui/lists/TirerPourActualiser';
import { useNextPage } from '#/ui/lists/useNextPage';
import { EnteteV2 } from '#/ui/pages/EnteteV2';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { EchelleEtendue } from '#/ui/text/textScale';
import { FollowListItem, FollowListSkeleton } from './FollowListItem';
import type { FollowListUser } from './follow';
import { useUnfollow } from './followChanges';
import { useFollowers, useFollowing } from './followQueries';
import { type Followed, UnfollowDialog } from './UnfollowDialog';

type Params = Routes['FollowersListScreen'];

const TABS = ['followers', 'following'] as const;
const keyOf = ({ id }: FollowListUser) => id;

interface Shared {
  firstId: string | undefined;
  leavingId: string | undefined;
  onPress: (userId: string) => void;
  onNePlusSuivre: (user: FollowListUser) => void;
}

const Row = memo(function Row({ item, shared: { firstId, leavingId, ...handlers } }: RowProps<FollowListUser, Shared>) {
  return (
    <FollowListItem
      {...handlers}
      nePlusSuivreEnCours={item.id === leavingId}
      premiere={item.id === firstId}
      user={item}
    />
  );
});

interface ListProps extends Omit<Shared, 'firstId'> {
  tab: Params['tab'];
  query: ReturnType<typeof useFollowers>;
}

function FollowList({ tab, query, ...shared }: ListProps) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const [isRefreshing, setRefreshing] = useState(false);
  const next = useNextPage(query);
  const users = profilsDesPages(query.data?.pages.map(({ data }) => data));

  if (query.isLoading) return <FollowListSkeleton />;
  if (!query.data && (query.isError || query.isPaused)) {
    const action = { libelle: t('common.retry'), onPress: () => void query.refetch() };
    return (
      <EtatV2 action={action} phrase={t('addFriend.searchErrorHint')} titre={t('followLists.failed')} type="erreur" />
    );
  }

  const refresh = async () => {
    setRefreshing(true);
    await query.refetch();
    setRefreshing(false);
  };
  return (
    <LongList
      contentContainerStyle={{ paddingBottom: bottom + MESURES_V2.sections }}
      data={users}
      keyOf={keyOf}
      ListEmptyComponent={
        <EtatV2
          icone="people-outline"
          phrase={t(`followLists.emptyHint.${tab}`)}
          titre={t(`followLists.empty.${tab}`)}
          type="vide"
        />
      }
      ListFooterComponent={<NextPageFooter next={next} />}
      onEndReached={next.onEndReached}
      Row={Row}
      refreshControl={<TirerPourActualiser onRefresh={refresh} refreshing={isRefreshing && !query.isPaused} />}
      shared={{ ...shared, firstId: users[0]?.id }}
      testID="abonnes-liste"
    />
  );
}

function FollowLists({ userId, tab: firstTab }: Params) {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  const navigation = useNavigation();
  const openProfile = useOuvrirProfil();
  const [tab, setTab] = useState(firstTab);
  const [toUnfollow, setToUnfollow] = useState<Followed | null>(null);
  const lists = { followers: useFollowers(userId), following: useFollowing(userId) };
  const unfollow = useUnfollow();
  return (
    <View style={[styles.page, { backgroundColor: page, paddingTop: top }]} testID="abonnes-screen">
      <EnteteV2 onRetour={() => navigation.goBack()} titre={t('followLists.title')} titreDetail />
      <SegmentsV2
        actif={tab}
        onChange={(chosen) => setTab(chosen as Params['tab'])}
        options={TABS.map((cle) => ({ cle, libelle: t(`followLists.${cle}`) }))}
        style={styles.segments}
      />
      <FollowList
        key={tab}
        leavingId={unfollow.isPending ? unfollow.variables : undefined}
        onNePlusSuivre={setToUnfollow}
        onPress={openProfile}
        query={lists[tab]}
        tab={tab}
      />
      <UnfollowDialog member={toUnfollow} onClose={() => setToUnfollow(null)} unfollow={unfollow.mutate} />
    </View>
  );
}

export function FollowersListScreen() {
  const { userId, tab } = useRoute<RouteProp<Routes, 'FollowersListScreen'>>().params;
  return (
    <EchelleEtendue>
      <FollowLists key={`${userId}-${tab}`} tab={tab} userId={userId} />
    </EchelleEtendue>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  segments: { marginHorizontal: MESURES_V2.marge, marginBottom: ESPACES_V2.m },
});
