import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { TAILLE_MIN_V2 } from '#/design/tokens/textRoles';
import { ObjetIllustre } from '#/features/shop/art/ObjetIllustre';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { Icon } from '#/ui/icon/Icon';
import type { NotificationVisual } from './presentation';

export const TAILLE_VISUEL = 40;

interface Props {
  visuel: NotificationVisual;
  /** Whether it stands on the background of an unread row. */
  surFond?: boolean;
  /** A tile's colour on another surface. */
  fond?: string;
}

export function VisuelNotification({ visuel, surFond = false, fond }: Props) {
  const p = useRefonteV2();
  if (visuel.genre === 'etoile') return <ObjetIllustre objet="star" taille={TAILLE_VISUEL} />;
  if (visuel.genre === 'avatar') {
    const { id, pseudo, photoUrl } = visuel;
    return (
      <AvatarR
        identifiant={id}
        initialeMin={TAILLE_MIN_V2}
        photoUrl={photoUrl}
        pseudo={pseudo}
        taille={TAILLE_VISUEL}
      />
    );
  }
  const plain = fond ?? (surFond ? p.tuile : p.carte);
  return (
    <View style={[styles.tuile, { backgroundColor: visuel.gain ? p.selection : plain }]}>
      <Icon color={visuel.gain ? p.vertTexte : p.texte} name={visuel.icone} size={20} />
    </View>
  );
}

const styles = StyleSheet.create({
  tuile: {
    width: TAILLE_VISUEL,
    height: TAILLE_VISUEL,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
