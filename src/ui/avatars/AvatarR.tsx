import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { SANS_FLOU } from '#/ui/images/sansFlou';
import { AvatarGenere } from './AvatarGenere';

interface AvatarRProps {
  identifiant: string;
  pseudo: string;
  photoUrl?: string | null;
  taille?: number;
  /** The colour of a ring around the avatar. */
  anneau?: string;
  initialeMin?: number;
  /** Keeps the photo on screen until the next one is there. */
  garderLAncienne?: boolean;
  /** Its place among others. */
  style?: StyleProp<ViewStyle>;
}

const ANNEAU = 2;

/** A member's photo, or their own drawing where there is none to show. */
export function AvatarR({
  identifiant,
  pseudo,
  photoUrl,
  taille = 36,
  anneau,
  initialeMin,
  garderLAncienne,
  style,
}: AvatarRProps) {
  const { piste } = useRefonte();
  const member = { identifiant, initialeMin, pseudo, taille };
  // Not `accessible`: Android would stop at it once more in every row that says the name already.
  const read = { accessibilityLabel: pseudo, accessibilityRole: 'image' } as const;
  const margin = anneau ? ANNEAU : 0;
  const side = taille + 2 * margin;
  const round = { width: side, height: side, borderRadius: side / 2 };
  const ring = anneau ? { ...round, borderWidth: ANNEAU, borderColor: anneau } : null;
  const drawn = <AvatarGenere {...member} {...read} style={[ring, style]} />;
  if (!photoUrl) return drawn;
  return (
    <OptimizedImage
      {...read}
      blurhash={SANS_FLOU}
      decodeWidth={taille}
      garderLAncienne={garderLAncienne}
      siIntrouvable={drawn}
      style={[round, { backgroundColor: anneau ?? piste }, ring, style as StyleProp<ImageStyle>]}
      uri={photoUrl}
    />
  );
}
