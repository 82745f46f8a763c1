import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSession } from '#/core/session/SessionContext';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import { TexteV2 } from '#/ui/text/TexteV2';
import { EchelleOrdinaire, useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import { BoutonSuivreV2 } from './BoutonSuivreV2';
import type { FollowListUser } from './follow';
import { useFollow } from './followChanges';
import { useFollowStatus } from './followQueries';

const AVATAR = 40;
const PLACEHOLDERS = [1, 2, 3, 4, 5, 6];

interface Props {
  user: FollowListUser;
  premiere: boolean;
  onPress: (userId: string) => void;
  onNePlusSuivre: (user: FollowListUser) => void;
  nePlusSuivreEnCours: boolean;
}

export const FollowListItem = memo(function FollowListItem({
  user,
  premiere,
  onPress,
  onNePlusSuivre,
  nePlusSuivreEnCours,
}: Props) {
  const { filet } = useRefonteV2();
  const isLarge = useTexteTresGrand();
  const { id, username, avatar } = user;
  const isMe = useSession().user?.id === id;
  const status = useFollowStatus(isMe ? '' : id);
  const follow = useFollow();
  const suivi = status.data?.isFollowing ?? user.isFollowing ?? false;
  const onFollow = () => {
    if (suivi) onNePlusSuivre(user);
    else follow.mutate(id);
  };
  return (
    <View style={[styles.row, !premiere && { borderTopWidth: 1, borderTopColor: filet }]}>
      <Touchable
        accessibilityLabel={username}
        flat
        onPress={() => onPress(id)}
        scale="subtle"
        style={styles.identity}
        testID={`abonne-${id}`}
      >
        <AvatarR identifiant={id} photoUrl={avatar} pseudo={username} taille={AVATAR} />
        <TexteV2 numberOfLines={isLarge ? 2 : 1} style={styles.rest} typo="titreCarte">
          {username}
        </TexteV2>
      </Touchable>
      {isMe ? null : (
        <EchelleOrdinaire>
          <BoutonSuivreV2
            // The row is recycled: the request under way may be about the member it showed before.
            enCours={nePlusSuivreEnCours || (follow.isPending && follow.variables === id)}
            etatEnMention
            nom={username}
            onPress={onFollow}
            suivi={suivi}
            testID={`abonne-suivre-${id}`}
          />
        </EchelleOrdinaire>
      )}
    </View>
  );
});

export const FollowListSkeleton = () => (
  <EnChargement>
    {PLACEHOLDERS.map((place) => (
      <View key={place} style={styles.row}>
        <SqueletteV2 hauteur={AVATAR} largeur={AVATAR} rayon={RAYONS_V2.rond} />
        <View style={styles.rest}>
          <SqueletteV2 hauteur={14} largeur="45%" rayon={RAYONS_V2.rond} />
        </View>
        <SqueletteV2 hauteur={32} largeur={72} rayon={RAYONS_V2.bouton} />
      </View>
    ))}
  </EnChargement>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.l,
    minHeight: HAUTEURS_V2.rangee,
    paddingHorizontal: ESPACES_V2.lx,
  },
  identity: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.l, paddingVertical: ESPACES_V2.m },
  rest: { flex: 1, minWidth: 0 },
});
