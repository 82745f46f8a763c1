import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useDoor } from '#/core/navigation/doors';
import { useIsOnline } from '#/core/network/useIsOnline';
import { directChatWith } from '#/features/discussions/directChatWith';
import { absenceDiscussions, type DiscussionFilter } from '#/features/discussions/discussionList';
import type { Friend } from '#/features/social/friends/friend';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { EmptyState, SqueletteDiscussionsV2, VideDiscussionsV2 } from './emptyStates';
import type { ListFailure } from './useDiscussions';

const FILTERED = {
  masquees: ['eye-off', 'discussionsMasquees.videTitre', 'discussionsMasquees.videPhrase'],
  nonLus: ['checkmark-done', 'social.filtresDiscussions.videNonLusTitre', 'social.filtresDiscussions.videNonLusPhrase'],
  ligues: ['people', 'social.filtresDiscussions.videLiguesTitre', 'social.filtresDiscussions.videLiguesPhrase'],
  toutes: [
    'chatbubbles',
    'social.filtresDiscussions.videDiscussionsTitre',
    'social.filtresDiscussions.videDiscussionsPhrase',
  ],
} as const;

const FAILED = [
  'erreur',
  'refonte.etatsSocial.discussionsPanneTitre',
  'refonte.etatsSocial.discussionsPanneTexte',
] as const;
const OFFLINE = [
  'horsLigne',
  'refonte.etatsSocial.discussionsHorsLigneTitre',
  'refonte.etatsSocial.discussionsHorsLigneTexte',
] as const;

interface Props {
  loading: boolean;
  panne: ListFailure | undefined;
  recherche: string;
  filtre: DiscussionFilter;
  onChangerFiltre: (filtre: DiscussionFilter) => void;
  friends: Friend[] | undefined;
}

export function DiscussionsEmpty({ loading, panne, recherche, filtre, onChangerFiltre, friends = [] }: Props) {
  const { t } = useTranslation();
  const isOnline = useIsOnline();
  const openChat = useDoor('DirectChat');
  const openFriends = useDoor('FriendsListScreen');
  const createLeague = useDoor('CreateGroupScreen');

  switch (absenceDiscussions({ chargement: loading, panne: panne?.sansCache === true, recherche, filtre })) {
    case 'chargement':
      return <SqueletteDiscussionsV2 />;
    case 'panne': {
      const [type, titre, phrase] = isOnline ? FAILED : OFFLINE;
      const action = panne && { libelle: t('common.retry'), onPress: panne.reessayer };
      return (
        <View testID="discussions-panne">
          <EtatV2 action={action} compact phrase={t(phrase)} titre={t(titre)} type={type} />
        </View>
      );
    }
    case 'recherche':
      return (
        <EmptyState
          icone="search"
          phrase={t('social.discussionsSearchEmptyHint')}
          testID="discussions-recherche-vide"
          titre={t('social.discussionsSearchEmpty', { query: recherche })}
        />
      );
    case 'filtre': {
      const [icone, titre, phrase] = FILTERED[filtre];
      const action =
        filtre === 'ligues'
          ? { libelle: t('groups.createGroup'), onPress: () => createLeague() }
          : { libelle: t('social.filtresDiscussions.voirToutes'), onPress: () => onChangerFiltre('toutes') };
      return (
        <EmptyState
          action={action}
          icone={icone}
          phrase={t(phrase)}
          testID="discussions-filtre-vide"
          titre={t(titre)}
        />
      );
    }
    case 'aucune':
      return (
        <VideDiscussionsV2
          enLigne={friends.filter((friend) => friend.isOnline === true)}
          onEcrire={(friend) => openChat(directChatWith(friend))}
          onVoirAmis={() => openFriends()}
        />
      );
  }
}
