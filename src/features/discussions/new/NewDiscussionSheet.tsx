import { memo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDoor } from '#/core/navigation/doors';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2 } from '#/design/tokens/layout';
import { directChatWith } from '#/features/discussions/directChatWith';
import { EmptyState } from '#/features/discussions/list/emptyStates';
import { AvatarWithPresence } from '#/features/members/AvatarPersonne';
import type { Friend } from '#/features/social/friends/friend';
import { ChampRechercheV2 } from '#/ui/controls/ChampRechercheV2';
import { LongList, type RowProps } from '#/ui/lists/LongList';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { PagePleineV2 } from '#/ui/sheets/PagePleineV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface Shared {
  firstId: string | undefined;
  onChoisir: (ami: Friend) => void;
}

const RangeeNouveauMessage = memo(function RangeeNouveauMessage({ item: ami, shared }: RowProps<Friend, Shared>) {
  const { t } = useTranslation();
  const { filet } = useRefonteV2();
  return (
    <Touchable
      accessibilityLabel={
        ami.isOnline === true ? `${ami.username}, ${t('refonte.conversation.enLigne')}` : ami.username
      }
      flat
      onPress={() => shared.onChoisir(ami)}
      scale="subtle"
      style={[styles.row, ami.id !== shared.firstId && styles.ruled, { borderColor: filet }]}
      testID={`nouveau-message-ami-${ami.id}`}
    >
      <AvatarWithPresence
        blurhash={ami.avatarBlurhash}
        identifiant={ami.id}
        isOnline={ami.isOnline}
        photoUrl={ami.avatar}
        pseudo={ami.username}
        taille={40}
      />
      <TexteV2 numberOfLines={1} style={styles.name} typo="titreCarte">
        {ami.username}
      </TexteV2>
    </Touchable>
  );
});

interface Props {
  visible: boolean;
  onClose: () => void;
  /** None until they are loaded. */
  friends: Friend[] | undefined;
  /** Given once loading them has failed. */
  onRetry?: (() => void) | undefined;
}

function NoFriend({ friends, onRetry, query }: Pick<Props, 'friends' | 'onRetry'> & { query: string }) {
  const { t } = useTranslation();
  if (!friends && !onRetry) return <EtatV2 type="chargement" />;
  if (!friends && onRetry)
    return (
      <EtatV2
        action={{ libelle: t('common.retry'), onPress: onRetry }}
        compact
        titre={t('common.error')}
        type="erreur"
      />
    );
  if (!friends?.length)
    return <EmptyState icone="people" testID="nouveau-message-vide" titre={t('social.friendsEmptyTitle')} />;
  return (
    <EmptyState
      icone="search"
      phrase={t('social.friendsNoMatchHint')}
      testID="nouveau-message-introuvable"
      titre={t('social.friendsNoMatchTitle', { query })}
    />
  );
}

const keyOf = ({ id }: Friend) => id;

/** The member picks the friend to write to. */
export const NewDiscussionSheet = memo(function NewDiscussionSheet({ visible, onClose, friends, onRetry }: Props) {
  const { t } = useTranslation();
  const openChat = useDoor('DirectChat');
  const [typed, setTyped] = useState('');
  if (!visible && typed) setTyped('');
  const query = typed.trim();
  const shown = friends?.filter(({ username }) => username.toLowerCase().includes(query.toLowerCase())) ?? [];
  const onChoisir = (friend: Friend) => {
    onClose();
    openChat(directChatWith(friend));
  };
  return (
    <PagePleineV2
      icone="close"
      libelleFermeture={t('common.close')}
      onClose={onClose}
      testID="nouveau-message"
      titre={t('social.newMessage')}
      visible={visible}
    >
      <View style={styles.field} testID="nouveau-message-champ">
        <ChampRechercheV2
          indice={t('social.searchFriends')}
          onTexte={setTyped}
          testID="nouveau-message-recherche"
          valeur={typed}
        />
      </View>
      <LongList
        ListEmptyComponent={<NoFriend friends={friends} onRetry={onRetry} query={query} />}
        Row={RangeeNouveauMessage}
        data={shown}
        keyOf={keyOf}
        maintainVisibleContentPosition={{ disabled: true }}
        shared={{ firstId: shown[0]?.id, onChoisir }}
        testID="nouveau-message-liste"
      />
    </PagePleineV2>
  );
});

const styles = StyleSheet.create({
  field: { marginHorizontal: MESURES_V2.marge, marginVertical: ESPACES_V2.m },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    minHeight: HAUTEURS_V2.rangee,
    marginHorizontal: MESURES_V2.marge,
    paddingVertical: ESPACES_V2.m,
  },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth },
  name: { flex: 1 },
});
