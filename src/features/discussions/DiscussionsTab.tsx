import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useAnimatedScrollHandler } from 'react-native-reanimated';
import { useDoor } from '#/core/navigation/doors';
import { useSession } from '#/core/session/SessionContext';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { TirerPourActualiser } from '#/features/events/list/TirerPourActualiser';
import { useNavBarMasqueePendant } from '#/features/feed/screen/useNavBarMasqueePendant';
import { useFriends } from '#/features/social/friends/friendQueries';
import { usePorteDecouvrir } from '#/features/social/hub/PorteDecouvrir';
import type { SceneProps } from '#/features/social/hub/sceneProps';
import { LongList, type LongListRef } from '#/ui/lists/LongList';
import { type DiscussionFilter, type DisplayedItem, enSections } from './discussionList';
import { InvitationAmisV2 } from './list/banners';
import { DiscussionHairline, DiscussionRow } from './list/DiscussionRow';
import { DiscussionsEmpty } from './list/DiscussionsEmpty';
import { DiscussionsHeader } from './list/DiscussionsHeader';
import { useDiscussions } from './list/useDiscussions';
import { type ChallengeFriend, useRowHandlers } from './list/useRowHandlers';
import { NewDiscussionSheet } from './new/NewDiscussionSheet';

/** Up to so many chats, the list ends on an invitation to find friends. */
const FEW_CHATS = 4;
/** A chat that rises to the top must be seen there, not pushed above what was shown. */
const SHOWS_THE_TOP = { disabled: true };

const keyOf = ({ key }: DisplayedItem) => key;
const typeOf = ({ type }: DisplayedItem) => type;

interface Props extends SceneProps {
  /** Without it, no row swipes and no menu offers a challenge. */
  onChallengeDm?: ChallengeFriend;
}

/** The scene of the Social tab that lists the member's direct and league chats. */
export function DiscussionsTab(props: Props) {
  const {
    chromeTopPadding,
    rechercheExterne,
    demande,
    onRegisterActions,
    onRegisterRefreshHandle,
    onScrollWorklet,
    onScrollEndWorklet,
  } = props;
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const currentUserId = useSession().user?.id ?? '';
  const list = useRef<LongListRef<DisplayedItem>>(null);
  const [filtre, setFiltre] = useState<DiscussionFilter>('toutes');
  const [isChoosing, setChoosing] = useState(false);
  const [answered, setAnswered] = useState<SceneProps['demande']>(null);
  if (demande !== answered) {
    setAnswered(demande);
    if (demande?.intent === 'ligues') setFiltre('ligues');
  }
  const search = rechercheExterne.texte;
  const { items, panne, loading, compteNonLus, loadedAt, isRefreshing, refresh } = useDiscussions(
    currentUserId,
    filtre,
    search,
    props.actif,
  );
  const { shared, menu } = useRowHandlers(items, currentUserId, filtre === 'masquees', props.onChallengeDm);
  const { data: friends, isError: friendsFailed, refetch: refetchFriends } = useFriends();
  const discover = usePorteDecouvrir();
  const addFriend = useDoor('AddFriendScreen');
  const findFriends = discover ?? (addFriend && (() => addFriend()));
  const isInFront = useAuPremierPlan();
  useNavBarMasqueePendant(rechercheExterne.ouverte && isInFront);

  const onScroll = useAnimatedScrollHandler({
    onScroll: ({ contentOffset }) => onScrollWorklet(Math.max(0, contentOffset.y)),
    onEndDrag: () => onScrollEndWorklet(),
    onMomentumEnd: () => onScrollEndWorklet(),
  });

  const openSearch = useEffectEvent(rechercheExterne.onOuvrir);
  useEffect(() => {
    onRegisterActions([
      { key: 'message', label: t('social.newMessage'), icone: 'chatbubble', onPress: () => setChoosing(true) },
      { key: 'chercher', label: t('social.discussionsSearchAction'), icone: 'search', onPress: () => openSearch() },
    ]);
  }, [onRegisterActions, t]);
  useEffect(
    () => onRegisterRefreshHandle(() => list.current?.scrollToOffset({ offset: 0, animated: true })),
    [onRegisterRefreshHandle],
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: another filter or search is another list.
  useEffect(() => void list.current?.scrollToOffset({ offset: 0, animated: false }), [filtre, search]);

  const hasFew = !loading && !panne && !search && filtre === 'toutes' && items.length > 0 && items.length <= FEW_CHATS;
  const stale = items.length > 0 || !panne?.sansCache ? panne : undefined;

  return (
    <View style={[styles.screen, { backgroundColor: page }]} testID="discussions-page">
      <LongList
        ItemSeparatorComponent={DiscussionHairline}
        ListEmptyComponent={
          <DiscussionsEmpty
            filtre={filtre}
            friends={friends}
            loading={loading}
            onChangerFiltre={setFiltre}
            panne={panne}
            recherche={search}
          />
        }
        ListFooterComponent={hasFew && findFriends ? <InvitationAmisV2 onTrouver={findFriends} /> : null}
        ListHeaderComponent={
          <DiscussionsHeader
            compteNonLus={compteNonLus}
            filtre={filtre}
            loadedAt={loadedAt}
            onChangerFiltre={setFiltre}
            stale={stale}
            top={chromeTopPadding}
          />
        }
        Row={DiscussionRow}
        contentContainerStyle={styles.content}
        data={enSections(items)}
        keyOf={keyOf}
        maintainVisibleContentPosition={SHOWS_THE_TOP}
        onScroll={onScroll}
        overScrollMode="never"
        ref={list}
        refreshControl={
          <TirerPourActualiser onRefresh={refresh} progressViewOffset={chromeTopPadding} refreshing={isRefreshing} />
        }
        shared={shared}
        testID="discussions-liste"
        typeOf={typeOf}
      />
      {menu}
      <NewDiscussionSheet
        friends={friends}
        onClose={() => setChoosing(false)}
        onRetry={friendsFailed ? () => void refetchFriends() : undefined}
        visible={isChoosing}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 }, content: { paddingBottom: 164 } });
