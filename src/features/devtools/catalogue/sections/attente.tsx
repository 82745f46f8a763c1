/*
 * Draws the loading skeletons one under the other, from a table that maps a name to a component.
 * The table gives both the order on the page and the React keys.
 */
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { ESPACES, RAYONS } from '#/design/tokens/layout';
import { BetCardSkeleton } from '#/ui/skeletons/BetCardSkeleton';
import { EventCardSkeleton } from '#/ui/skeletons/EventCardSkeleton';
import { FeedPostCardSkeleton } from '#/ui/skeletons/FeedSkeleton';
import { FriendProfileSkeleton } from '#/ui/skeletons/FriendProfileSkeleton';
import { LeaderboardRowSkeleton } from '#/ui/skeletons/LeaderboardRowSkeleton';
import { ProfileHeaderSkeleton } from '#/ui/skeletons/ProfileHeaderSkeleton';
import { ScreenSkeleton } from '#/ui/skeletons/ScreenSkeleton';
import { ShopCardSkeleton } from '#/ui/skeletons/ShopCardSkeleton';
import { TransactionRowSkeleton } from '#/ui/skeletons/TransactionRowSkeleton';

const GROUPES: Record<string, ComponentType> = {
  classement: LeaderboardRowSkeleton,
  pari: BetCardSkeleton,
  mouvement: TransactionRowSkeleton,
  evenement: EventCardSkeleton,
  boutique: ShopCardSkeleton,
  profil: ProfileHeaderSkeleton,
  publication: FeedPostCardSkeleton,
  ami: FriendProfileSkeleton,
  // Exemples renders its entries without props, so the variant has to be bound here. Declared at
  // module level, the wrapper keeps one identity; created during a render, it would remount the
  // skeleton each time.
  ecran: () => <ScreenSkeleton variant="detail" />,
};

/**
 * String keys come back in insertion order. The clipping cuts each skeleton to the card's rounded
 * corners.
 */
const Exemples = () =>
  Object.entries(GROUPES).map(([nom, Groupe]) => (
    <View key={nom} style={{ marginHorizontal: ESPACES.l, borderRadius: RAYONS.carte, overflow: 'hidden' }}>
      <Groupe />
    </View>
  ));

export const attente = { titre: 'Chargement', planche: 'La forme de ce qui arrive', Exemples };
