import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { filet } from '#/design/tokens/surfaceStyles';
import { CheckedLine } from '#/features/leagues/invitations/Mention';
import { cardStyles } from '#/features/leagues/page/kit/cardStyles';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { MarqueCaseV2 } from '#/ui/controls/MarqueCaseV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import type { FriendToInvite } from './friendsToInvite';

interface Props extends FriendToInvite {
  coche: boolean;
  premiere: boolean;
  onBasculer: (friendId: string) => void;
}

export const RangeeAmi = memo(function RangeeAmi({ ami, etat, coche, premiere, onBasculer }: Props) {
  const { id, username, avatar } = ami;
  const { t } = useTranslation();
  const p = useRefonteV2();
  const lines = useTexteTresGrand() ? 2 : 1;
  const row = { style: [cardStyles.listRow, !premiere && filet(p.filet, 'haut')], testID: `inviter-ami-${id}` };
  const friend = (
    <>
      <AvatarR identifiant={id} photoUrl={avatar} pseudo={username} taille={40} />
      <TexteV2 numberOfLines={lines} style={styles.name} typo="titreCarte">
        {username}
      </TexteV2>
    </>
  );
  if (etat === 'invitable') {
    return (
      <Touchable
        {...row}
        accessibilityLabel={username}
        accessibilityRole="checkbox"
        accessibilityState={{ checked: coche }}
        flat
        noScale
        onPress={() => onBasculer(id)}
      >
        {friend}
        <MarqueCaseV2 cochee={coche} />
      </Touchable>
    );
  }
  const state = t(etat === 'membre' ? 'refonteV2.gestionLigue.etatAmiMembre' : 'refonteV2.gestionLigue.etatAmiInvite');
  return (
    <View {...row} accessibilityLabel={`${username}, ${state}`} accessible>
      {friend}
      <CheckedLine aria-hidden texte={state} />
    </View>
  );
});

const styles = StyleSheet.create({ name: { flexGrow: 1, flexShrink: 1 } });
