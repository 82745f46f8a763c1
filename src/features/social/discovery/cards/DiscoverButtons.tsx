import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2 } from '#/design/tokens/layout';
import type { FriendshipStatus } from '#/features/members/friendshipStatus';
import type { DiscoverProfile } from '#/features/social/discovery/discoverProfile';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';

export interface DiscoverButtonsProps {
  user: DiscoverProfile;
  /** Called in both states: the caller decides whether it follows or unfollows. */
  onFollow?: (id: string) => void;
  /** Wins over what the profile says. */
  isFollowing?: boolean;
  isFollowMutationPending?: boolean;
  onAddFriend?: (user: DiscoverProfile) => void;
  friendshipStatus?: FriendshipStatus;
  isFriendMutationPending?: boolean;
}

const FRIEND_LABELS = {
  NONE: 'addFriend.add',
  PENDING_SENT: 'addFriend.cancel',
  PENDING_RECEIVED: 'addFriend.accept',
} as const;

export function FollowButton({ user, onFollow, isFollowing, isFollowMutationPending = false }: DiscoverButtonsProps) {
  const { t } = useTranslation();
  if (!onFollow) return null;
  const isFollowed = isFollowing ?? user.isFollowing;
  return (
    <BoutonV2
      accessibilityLabel={t(isFollowed ? 'refonteV2.amis.suiviNom' : 'refonteV2.amis.suivreNom', {
        username: user.username,
      })}
      chargement={isFollowMutationPending && !isFollowed}
      desactive={isFollowMutationPending}
      libelle={t(isFollowed ? 'discover.following' : 'discover.follow')}
      onPress={() => onFollow(user.id)}
      pleineLargeur
      taille="petit"
      variante={isFollowed ? 'neutre' : 'encre'}
    />
  );
}

export function FriendButton({
  user,
  onAddFriend,
  friendshipStatus = 'NONE',
  isFriendMutationPending = false,
}: DiscoverButtonsProps) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  if (!onAddFriend) return null;
  const testID = `discover-friend-action-${user.id}`;
  if (friendshipStatus === 'FRIENDS') {
    return (
      <View accessibilityRole="text" accessible style={styles.friend} testID={testID}>
        <Icon color={texteSecondaire} name="checkmark" size={14} />
        <TexteV2 couleur={texteSecondaire} typo="boutonPetit">
          {t('addFriend.friend')}
        </TexteV2>
      </View>
    );
  }
  return (
    <BoutonV2
      chargement={isFriendMutationPending}
      libelle={t(FRIEND_LABELS[friendshipStatus] ?? FRIEND_LABELS.NONE)}
      onPress={() => onAddFriend(user)}
      pleineLargeur
      taille="petit"
      testID={testID}
    />
  );
}

const styles = StyleSheet.create({
  friend: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ESPACES_V2.xs,
    minHeight: HAUTEURS_V2.boutonPetit,
  },
});
