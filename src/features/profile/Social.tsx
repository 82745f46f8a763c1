import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useDoor } from '#/core/navigation/doors';
import { useFriendRequests } from '#/features/social/friends/friendQueries';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { Rangee } from '#/ui/controls/Rangee';
import { TitreDeBloc } from './TitreDeBloc';

/** The member's friends, and what they have kept of the feed. */
export function Social() {
  const { t } = useTranslation();
  const openFriends = useDoor('FriendsListScreen');
  const openSaved = useDoor('SavedPosts');
  const count = useFriendRequests().data?.filter(({ status }) => status === 'pending').length;
  return (
    <View>
      <TitreDeBloc titre={t('profile.social')} />
      <GroupeRangees>
        <Rangee
          icone="person-outline"
          libelle={t('refonte.amis.titre')}
          onPress={() => openFriends?.()}
          testID="profile-amis"
          valeur={count ? t('profile.friendRequests', { count }) : undefined}
        />
        <Rangee
          icone="bookmark-outline"
          libelle={t('feed.savedTitle')}
          onPress={() => openSaved?.()}
          testID="profile-enregistrements"
        />
      </GroupeRangees>
    </View>
  );
}
