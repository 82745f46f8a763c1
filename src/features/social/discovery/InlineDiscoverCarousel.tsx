import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDoor } from '#/core/navigation/doors';
import { useOuvrirProfil } from '#/core/navigation/useOuvrirProfil';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { spacing } from '#/design/tokens/spacing';
import { useFollow, useUnfollow } from '#/features/social/follows/followChanges';
import { suiviAffiche, useJournalDesSuivis } from '#/features/social/follows/followJournal';
import { usePorteDecouvrir } from '#/features/social/PorteDecouvrir';
import { Icon } from '#/ui/icon/Icon';
import { Text } from '#/ui/text/Text';
import { Touchable } from '#/ui/touch/Touchable';
import { DiscoverUserCard, LARGEUR_CARTE_SUGGESTION } from './cards/DiscoverUserCard';
import { ProfileCarousel } from './cards/ProfileCarousel';
import type { DiscoverProfile } from './discoverProfile';
import { useDiscoverSuggested, useDiscoverTopPredictors, useDiscoverTrending } from './discoveryQueries';
import { useSuggestionsGardees } from './dismissedSuggestions';

const PROFILES = 10;
const DISC = 44;

const TITLES = {
  suggested: 'feed.discoverInline.suggested',
  topPredictors: 'discover.sectionTopPredictors',
  trending: 'feed.discoverInline.trending',
} as const;

function MoreProfiles() {
  const { t } = useTranslation();
  const { carte, secondaire, texte, texteSecondaire } = useRefonteV2();
  const gate = usePorteDecouvrir();
  const addFriend = useDoor('AddFriendScreen');
  return (
    <Touchable
      accessibilityLabel={t('discover.moreProfiles')}
      activeOpacity={0.8}
      flat
      onPress={() => (gate ?? addFriend)?.()}
      style={[styles.more, { backgroundColor: carte }]}
      testID="inline-discover-suite"
    >
      <View style={[styles.disc, { backgroundColor: secondaire }]}>
        <Icon color={texteSecondaire} name="people-outline" size={22} />
      </View>
      <Text align="center" color={texte} style={styles.moreLabel} variant="label">
        {t('discover.moreProfiles')}
      </Text>
    </Touchable>
  );
}

function InlineDiscoverCarouselBase({ variant }: { variant: string }) {
  const { t } = useTranslation();
  const { texte } = useRefonteV2();
  const openProfile = useOuvrirProfil();
  const journal = useJournalDesSuivis();
  const follow = useFollow();
  const unfollow = useUnfollow();
  // The first carousel of the feed fetches for the next two, which then come at their full height.
  const lists = {
    suggested: useDiscoverSuggested(PROFILES).data?.filter(({ isFollowing }) => !isFollowing),
    topPredictors: useDiscoverTopPredictors(PROFILES).data,
    trending: useDiscoverTrending(PROFILES).data,
  };
  const shown = variant === 'suggested' || variant === 'topPredictors' ? variant : 'trending';
  const profiles = useSuggestionsGardees(lists[shown]);
  if (profiles.length === 0) return null;

  const renderCard = (user: DiscoverProfile) => {
    const isFollowing = suiviAffiche(user, journal);
    return (
      <DiscoverUserCard
        isFollowing={isFollowing}
        isFollowMutationPending={[follow, unfollow].some(
          ({ isPending, variables }) => isPending && variables === user.id,
        )}
        onFollow={(isFollowing ? unfollow : follow).mutate}
        onPress={openProfile}
        style={styles.card}
        user={user}
        variant="suggestion"
      />
    );
  };
  return (
    <View style={styles.block} testID="inline-discover-carousel">
      <Text accessibilityRole="header" color={texte} style={styles.title} variant="editorialCard">
        {t(TITLES[shown])}
      </Text>
      <ProfileCarousel
        lastCard={<MoreProfiles />}
        profiles={profiles}
        renderCard={renderCard}
        width={LARGEUR_CARTE_SUGGESTION}
      />
    </View>
  );
}

/** Members to follow, between two posts of the feed. */
export const InlineDiscoverCarousel = memo(InlineDiscoverCarouselBase);

const styles = StyleSheet.create({
  block: { paddingVertical: spacing.lg },
  title: { marginHorizontal: MESURES_V2.marge, marginBottom: spacing.md },
  card: { flexGrow: 1 },
  more: {
    flexGrow: 1,
    width: LARGEUR_CARTE_SUGGESTION,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.md,
    padding: ESPACES_V2.ml,
    borderRadius: RAYONS_V2.carteListe,
  },
  disc: { width: DISC, height: DISC, borderRadius: DISC / 2, alignItems: 'center', justifyContent: 'center' },
  moreLabel: { paddingHorizontal: spacing.xs },
});
