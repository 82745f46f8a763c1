import { View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { TAILLE_MIN_V2 } from '#/design/tokens/textRoles';
import { AvatarGenere } from '#/ui/avatars/AvatarGenere';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { DECALAGE_PASTILLE, DIAMETRE_AVATAR_DISCUSSION, decalagePastille } from './metrics';
import { OnlineIndicator } from './OnlineIndicator';

interface Props {
  identifiant: string;
  pseudo: string;
  photoUrl?: string | null | undefined;
  blurhash?: string | null | undefined;
  taille?: number;
}

export function AvatarPersonne({
  identifiant,
  pseudo,
  photoUrl,
  blurhash,
  taille = DIAMETRE_AVATAR_DISCUSSION,
}: Props) {
  const { piste } = useRefonteV2();
  const generated = (
    <AvatarGenere identifiant={identifiant} initialeMin={TAILLE_MIN_V2} pseudo={pseudo} taille={taille} />
  );
  if (!photoUrl) return generated;
  return (
    <OptimizedImage
      accessibilityIgnoresInvertColors
      blurhash={blurhash ?? undefined}
      borderRadius={taille / 2}
      siIntrouvable={generated}
      size={taille}
      style={{ backgroundColor: piste }}
      transition={0}
      uri={photoUrl}
    />
  );
}

interface PresenceProps extends Props {
  isOnline: boolean | null | undefined;
  fond?: string | undefined;
}

/** The same with the dot of a member who is online. */
export function AvatarWithPresence({ isOnline, fond, ...avatar }: PresenceProps) {
  const offset = avatar.taille ? decalagePastille(avatar.taille) : DECALAGE_PASTILLE;
  return (
    <View aria-hidden>
      <AvatarPersonne {...avatar} />
      <OnlineIndicator
        fond={fond}
        isOnline={isOnline}
        style={{ position: 'absolute', right: offset, bottom: offset }}
      />
    </View>
  );
}
