import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { moisDArrivee } from '#/core/links/cardWords';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import type { FriendshipStatus } from '#/features/members/friendshipStatus';
import type { MemberCard } from '#/features/members/member';
import { MemberDetail, MemberRow } from '#/features/social/discovery/cards/MemberRow';
import { BoutonAmiV2 } from '#/features/social/follows/BoutonAmiV2';
import type { UserSearchResult } from '#/features/social/friends/userSearchResult';
import { PileAvatars } from '#/ui/avatars/PileAvatars';
import { TexteV2 } from '#/ui/text/TexteV2';

const FACES = 3;

const moisEtAnnee = (date: string | undefined, language: string) => moisDArrivee(date, language) ?? '';

const AmisEnCommun = memo(function AmisEnCommun({ apercu = [], nombre }: { apercu?: MemberCard[]; nombre: number }) {
  const { t } = useTranslation();
  const { carte, texteTertiaire } = useRefonteV2();
  const faces = apercu.slice(0, FACES).map(({ id, username, avatar }) => ({ id, pseudo: username, photoUrl: avatar }));
  if (faces.length === 0) return <MemberDetail text={t('addFriend.mutualFriends', { count: nombre })} />;
  const names = faces.map(({ pseudo }) => pseudo).join(', ');
  const count = nombre - faces.length;
  return (
    <View style={styles.mutual}>
      <PileAvatars anneau={carte} chevauchement={ESPACES_V2.m} joueurs={faces} taille={18} />
      <TexteV2 couleur={texteTertiaire} numberOfLines={1} style={styles.names} typo="meta">
        {count > 0 ? t('addFriend.mutualFriendsWithMore', { names, count }) : names}
      </TexteV2>
    </View>
  );
});

interface Props {
  user: UserSearchResult;
  premiere: boolean;
  status: FriendshipStatus;
  enCours: boolean;
  onSendRequest: (user: UserSearchResult) => void;
  onAcceptRequest: (user: UserSearchResult) => void;
  onOpenProfile: (user: UserSearchResult) => void;
  langue: string;
}

export const RangeeResultat = memo(function RangeeResultat({
  user,
  premiere,
  status,
  enCours,
  onSendRequest,
  onAcceptRequest,
  onOpenProfile,
  langue,
}: Props) {
  const { t } = useTranslation();
  const { id, username, avatar, createdAt, mutualFriendsCount, mutualFriendsPreview } = user;
  const date = moisEtAnnee(createdAt, langue);
  return (
    <MemberRow
      detail={
        mutualFriendsCount > 0 ? (
          <AmisEnCommun apercu={mutualFriendsPreview} nombre={mutualFriendsCount} />
        ) : (
          <MemberDetail text={date && t('addFriend.memberSince', { date })} />
        )
      }
      id={id}
      label={username}
      name={username}
      onPress={() => onOpenProfile(user)}
      photoUrl={avatar}
      premiere={premiere}
      testID={`resultat-${id}`}
    >
      <BoutonAmiV2
        enCours={enCours}
        etatEnMention
        nom={username}
        onAccepter={() => onAcceptRequest(user)}
        onAjouter={() => onSendRequest(user)}
        statut={status}
        testID={`resultat-ami-${id}`}
      />
    </MemberRow>
  );
});

const styles = StyleSheet.create({
  mutual: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.s, marginTop: ESPACES_V2.micro },
  names: { flexShrink: 1 },
});
