import { View } from 'react-native';
import { TAILLE_MIN_V2 } from '#/design/tokens/textRoles';
import type { JoueurDefi } from '#/features/social/challenges/challenge';
import { AvatarR } from '#/ui/avatars/AvatarR';

/** Beside a text that names the player already. */
export const PlayerAvatar = ({ joueur, taille }: { joueur: JoueurDefi; taille: number }) => (
  <View aria-hidden>
    <AvatarR
      identifiant={joueur.id}
      initialeMin={TAILLE_MIN_V2}
      photoUrl={joueur.photoUrl}
      pseudo={joueur.pseudo}
      taille={taille}
    />
  </View>
);
