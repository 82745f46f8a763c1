/*
 * Lists the member's chats inside a frame with a pull-down drawer, and connects that list to the
 * tab's shared chrome. Search text and requests come down through the props, while this scene
 * registers its actions and its back-to-top handler upwards. The filter and search go into
 * `useDiscussions`, whose items are grouped by `enSections` just before display. Scrolling and
 * refreshing pass through the drawer, which shares the pull gesture with the list's own refresh
 * control.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDoor } from '#/core/navigation/doors';
import { useSession } from '#/core/session/SessionContext';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { useNavBarMasqueePendant } from '#/features/feed/screen/useNavBarMasqueePendant';
import { useChallengeFriend } from '#/features/social/challenges/challengeSheets';
import { useFriends } from '#/features/social/friends/friendQueries';
import { usePorteDecouvrir } from '#/features/social/PorteDecouvrir';
import type { SceneProps } from '#/features/social/sceneProps';
import { useSocialRefresh } from '#/features/social/useSocialRefresh';
import { LongList, type LongListRef } from '#/ui/lists/LongList';
import { TirerPourActualiser } from '#/ui/lists/TirerPourActualiser';
import { type DiscussionFilter, type DisplayedItem, enSections } from './discussionList';
import { DrawerFrame } from './drawer/DrawerFrame';
import { useStatusDrawer } from './drawer/useStatusDrawer';
import { InvitationAmisV2 } from './list/banners';
import { DiscussionHairline, DiscussionRow } from './list/DiscussionRow';
import { DiscussionsEmpty } from './list/DiscussionsEmpty';
import { DiscussionsHeader } from './list/DiscussionsHeader';
import { useDiscussions } from './list/useDiscussions';
import { useRowHandlers } from './list/useRowHandlers';
import { NewDiscussionSheet } from './new/NewDiscussionSheet';
import { ChallengeSwipe } from './rows/ChallengeSwipe';

/** Up to so many chats, the list ends on an invitation to find friends. */
const FEW_CHATS = 4;
/** A chat that rises to the top must be seen there, not pushed above what was shown. */
const SHOWS_THE_TOP = { disabled: true };

/**
 * Defined outside the component, like `typeOf`, so the list receives the same function on every
 * render.
 */
const keyOf = ({ key }: DisplayedItem) => key;
const typeOf = ({ type }: DisplayedItem) => type;

/** The scene of the Social tab that lists the member's direct and league chats. */
export function DiscussionsTab(props: SceneProps) {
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
  // Remembers the last request handled, compared by identity. It starts at null, so a request
  // already present on the first render is handled too.
  const [answered, setAnswered] = useState<SceneProps['demande']>(null);
  // Adjusts state during render rather than in an effect, so the list isn't first shown with the
  // old filter. `setAnswered` must run for every change, otherwise the condition would stay true
  // and render in a loop. Since a request counts once, the member can choose another filter
  // afterwards without being sent back to the leagues.
  if (demande !== answered) {
    setAnswered(demande);
    if (demande?.intent === 'ligues') setFiltre('ligues');
  }
  // The search field belongs to the parent; this scene only reads its text.
  const search = rechercheExterne.texte;
  const { items, panne, loading, compteNonLus, loadedAt } = useDiscussions(currentUserId, filtre, search, props.actif);
  const { pull, reload } = useSocialRefresh();
  const { challenge: onChallengeDm, sheet: challengeSheet } = useChallengeFriend();
  // Takes the displayed items and whether the hidden chats are showing, and returns the props
  // common to the rows along with the menu rendered beside the list.
  const { shared, menu } = useRowHandlers(items, currentUserId, filtre === 'masquees', onChallengeDm);
  const { data: friends, isError: friendsFailed, refetch: refetchFriends } = useFriends();
  const discover = usePorteDecouvrir();
  const addFriend = useDoor('AddFriendScreen');
  // Without a discovery door, the invitation falls back to the screen for adding a friend.
  const findFriends = discover ?? (() => addFriend());
  const isInFront = useAuPremierPlan();
  // Both conditions count: an open search must not keep the navigation bar hidden once another
  // screen is in front.
  useNavBarMasqueePendant(rechercheExterne.ouverte && isInFront);

  // The parent's scroll worklets are handed to the drawer because the list's `onScroll` is the
  // drawer's. Attaching them to the list directly would take the drawer's handler away.
  const drawer = useStatusDrawer(list, { onScrollWorklet, onScrollEndWorklet }, reload);

  // Effect events see the latest callbacks without being dependencies, so the registration below
  // isn't repeated whenever a parent passes a new function.
  const openSearch = useEffectEvent(rechercheExterne.onOuvrir);
  const createLeague = useDoor('CreateGroupScreen');
  const joinLeague = useDoor('JoinGroupScreen');
  const create = useEffectEvent(() => createLeague());
  const join = useEffectEvent(() => joinLeague());
  // Runs again when `t` changes, which renews the labels after a language switch.
  useEffect(() => {
    onRegisterActions([
      { key: 'message', label: t('social.newMessage'), icone: 'chatbubble', onPress: () => setChoosing(true) },
      { key: 'creer-ligue', label: t('groups.createGroup'), icone: 'people', onPress: () => create() },
      { key: 'rejoindre-ligue', label: t('groups.joinWithCodeAction'), icone: 'link', onPress: () => join() },
      { key: 'chercher', label: t('social.discussionsSearchAction'), icone: 'search', onPress: () => openSearch() },
    ]);
  }, [onRegisterActions, t]);
  const backToTop = useEffectEvent(drawer.backToTop);
  // Whatever the registration returns becomes the effect's cleanup, so the arrow must keep
  // returning it.
  useEffect(() => onRegisterRefreshHandle(() => backToTop()), [onRegisterRefreshHandle]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another filter or search is another list.
  useEffect(() => void list.current?.scrollToOffset({ offset: 0, animated: false }), [filtre, search]);

  // The invitation is for a member who really has few chats, so a search, a filter, a failure or a
  // load in progress rules it out. One to four items qualify; with none, the empty state takes
  // over.
  const hasFew = !loading && !panne && !search && filtre === 'toutes' && items.length > 0 && items.length <= FEW_CHATS;
  // Decides whether the header reports the failure. It is held back in one case, an empty list
  // whose failure has `sansCache` set, where `DiscussionsEmpty` still receives `panne`. With items
  // on screen the header reports it, since they may be out of date.
  const stale = items.length > 0 || !panne?.sansCache ? panne : undefined;

  // The menu and the sheets are siblings of the drawer frame, so they don't move with it.
  // `onRetry` is passed only after the friends query has failed.
  return (
    <View style={[styles.screen, { backgroundColor: page }]} testID="discussions-page">
      <DrawerFrame {...drawer.frame} top={chromeTopPadding}>
        <ChallengeSwipe offset={drawer.offset}>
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
                tiroir={drawer.tray}
                top={chromeTopPadding}
              />
            }
            Row={DiscussionRow}
            bounces={!drawer.ouvrable}
            contentContainerStyle={styles.content}
            data={enSections(items)}
            keyOf={keyOf}
            maintainVisibleContentPosition={SHOWS_THE_TOP}
            onScroll={drawer.onScroll}
            overScrollMode="never"
            ref={list}
            refreshControl={
              // While the drawer can open, the pull is the drawer's, and so is the refresh.
              <TirerPourActualiser
                enabled={!drawer.ouvrable}
                onRefresh={pull.onRefresh}
                progressViewOffset={chromeTopPadding + drawer.frame.course}
                refreshing={pull.refreshing && !drawer.ouvrable}
              />
            }
            shared={shared}
            testID="discussions-liste"
            typeOf={typeOf}
          />
        </ChallengeSwipe>
      </DrawerFrame>
      {menu}
      {challengeSheet}
      <NewDiscussionSheet
        friends={friends}
        onClose={() => setChoosing(false)}
        onRetry={friendsFailed ? () => void refetchFriends() : undefined}
        visible={isChoosing}
      />
    </View>
  );
}

/**
 * `flex: 1` lets the page colour fill the scene even when the list is short.
 */
const styles = StyleSheet.create({ screen: { flex: 1 }, content: { paddingBottom: 164 } });
