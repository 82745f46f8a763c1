import { useIsMutating } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useIsOnline } from '#/core/network/useIsOnline';
import { useMaintenantMinute as useHorlogeDuFil } from '#/core/useMaintenantMinute';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ThemeFondGris } from '#/design/theme/ThemeProvider';
import { usePostHandlers } from '#/features/feed/actions/usePostHandlers';
import { FeedAudioProvider } from '#/features/feed/audio/FeedAudioProvider';
import { FinDeFilV2 } from '#/features/feed/end/FinDeFilV2';
import { useConfirmationDesMasquages } from '#/features/feed/hiding/useConfirmationDesMasquages';
import { PUBLISHING } from '#/features/feed/queries/publications';
import type { SceneProps } from '#/features/social/sceneProps';
import { NextPageFooter } from '#/ui/lists/NextPageFooter';
import { TirerPourActualiser } from '#/ui/lists/TirerPourActualiser';
import { etatDuFil } from './etatDuFil';
import { FeedEmpty } from './FeedEmpty';
import { FeedHeader } from './FeedHeader';
import { FeedList, type FeedListHandle } from './FeedList';
import { libelleDesNouveautes } from './libelleDesNouveautes';
import { FloatingPill } from './PiluleNouveautes';
import { useFeedActions } from './useFeedActions';
import { useFeedFilters } from './useFeedFilters';
import { useFeedRows } from './useFeedRows';
import { useFilterSheet } from './useFilterSheet';
import { useKlashHandlers } from './useKlashHandlers';
import { useNavBarMasqueePendant } from './useNavBarMasqueePendant';
import { useNewPosts } from './useNewPosts';

function FeedScreenInner(props: SceneProps) {
  const { actif, chromeTopPadding, rechercheExterne, demande, onRegisterActions, onRegisterRefreshHandle } = props;
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const isInFront = useAuPremierPlan();
  const maintenant = useHorlogeDuFil(actif && isInFront);
  const enLigne = useIsOnline();
  const list = useRef<FeedListHandle>(null);
  const offset = useSharedValue(0);
  const filters = useFeedFilters();
  const search = rechercheExterne.texte;
  const { rows, view, readAt, held, next, facts, retry, refresh, letIn, isRetrying } = useFeedRows(
    filters,
    search,
    actif,
  );
  const [isRefreshing, setRefreshing] = useState(false);
  const { handlers: posts, sheets: postSheets } = usePostHandlers();
  const { handlers: klashs, sheets: klashSheets } = useKlashHandlers();
  const { openFilters, filterSheet } = useFilterSheet(filters);
  const { actions, sheets: actionSheets } = useFeedActions(openFilters, actif && isInFront);
  useConfirmationDesMasquages();
  useNavBarMasqueePendant(rechercheExterne.ouverte && isInFront);

  const isWall = filters.affichage === 'klashs';
  const newPosts = useNewPosts(readAt, held.posts, !isWall && search === '' && filters.categorie === null);
  const news = isRefreshing ? null : libelleDesNouveautes(newPosts, held.klashs, t);
  // Choosing to see the klashs alone doesn't make an empty wall a matter of filters.
  const etat = etatDuFil({ ...facts, enLigne, recherche: search !== '', filtres: filters.count > Number(isWall) });

  const hasEnded = !next.hasNextPage && !isWall && !facts.filEnErreur && search === '';
  const footer = hasEnded ? <FinDeFilV2 /> : <NextPageFooter next={next} />;

  const toTop = () => list.current?.toTop();
  const bringUpToDate = async () => {
    toTop();
    // What was loaded is all there is to read then.
    if (!enLigne) return letIn();
    setRefreshing(true);
    await refresh();
    setRefreshing(false);
  };

  const startOver = useEffectEvent(toTop);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another filter or search is another list.
  useEffect(() => startOver(), [view]);
  const isPublishing = rows[0]?.type === 'post' && rows[0].data.__isPending;
  useEffect(() => {
    if (isPublishing) startOver();
  }, [isPublishing]);
  const showAll = useEffectEvent(() => {
    // Filtered, the feed wouldn't show what the member has just published.
    if (!isWall && search === '' && filters.categorie === null) return;
    rechercheExterne.onFermer();
    filters.onReset();
  });
  const isSending = useIsMutating({ mutationKey: PUBLISHING }) > 0;
  useEffect(() => {
    if (isSending) showAll();
  }, [isSending]);
  const onTab = useEffectEvent(bringUpToDate);
  useEffect(() => onRegisterRefreshHandle(() => void onTab()), [onRegisterRefreshHandle]);
  useEffect(() => onRegisterActions(actions), [onRegisterActions, actions]);
  const showWall = useEffectEvent(() => {
    rechercheExterne.onFermer();
    filters.onReset();
    filters.onAffichage('klashs');
  });
  useEffect(() => {
    if (demande?.intent === 'mur') showWall();
  }, [demande]);

  return (
    <View style={[styles.screen, { backgroundColor: page }]}>
      <FeedList
        ListEmptyComponent={
          <FeedEmpty etat={etat} isWall={isWall} onReset={filters.onReset} onRetry={retry} requete={search} />
        }
        ListFooterComponent={rows.length > 0 ? footer : null}
        ListHeaderComponent={
          <FeedHeader
            bandeau={etat.type === 'liste' ? etat.bandeau : null}
            filters={filters}
            isRetrying={isRetrying}
            news={news}
            onFilters={openFilters}
            onNews={bringUpToDate}
            onRetry={retry}
            top={chromeTopPadding}
          />
        }
        offset={offset}
        ref={list}
        onEndReached={next.onEndReached}
        onScrollEndWorklet={props.onScrollEndWorklet}
        onScrollWorklet={props.onScrollWorklet}
        refreshControl={
          <TirerPourActualiser
            onRefresh={bringUpToDate}
            progressViewOffset={chromeTopPadding}
            refreshing={isRefreshing}
          />
        }
        rows={rows}
        shared={{ posts, klashs, maintenant }}
      />
      <FloatingPill
        chromeTranslateY={props.chromeTranslateY}
        hasChip={filters.murOuvert}
        libelle={news}
        offset={offset}
        onPress={bringUpToDate}
        top={chromeTopPadding}
      />
      {postSheets}
      {klashSheets}
      {actionSheets}
      {filterSheet}
    </View>
  );
}

/** The first scene of the Social tab: posts, hot events and the wall's klashs in one list. */
export const FeedTab = (props: SceneProps) => (
  <ThemeFondGris region="mur">
    <FeedAudioProvider>
      <FeedScreenInner {...props} />
    </FeedAudioProvider>
  </ThemeFondGris>
);

const styles = StyleSheet.create({ screen: { flex: 1 } });
