import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { styleEmojiDeVignette } from '#/features/leagues/emojiTile';
import { DIAMETRE_AVATAR_DISCUSSION, RAYON_VIGNETTE_LIGUE } from '#/features/members/metrics';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { TexteV2 } from '#/ui/text/TexteV2';

interface Props {
  nom: string;
  emoji?: string | null | undefined;
  photoUrl?: string | null | undefined;
  blurhash?: string | null | undefined;
}

const EMOJI = styleEmojiDeVignette(DIAMETRE_AVATAR_DISCUSSION);

export function VignetteLigue({ nom, emoji, photoUrl, blurhash }: Props) {
  const { carte } = useRefonteV2();
  const [initial = ''] = nom;
  return (
    <View aria-hidden style={[__vignetteLigue, { backgroundColor: carte }]}>
      {photoUrl ? (
        <OptimizedImage
          accessibilityIgnoresInvertColors
          blurhash={blurhash ?? undefined}
          borderRadius={RAYON_VIGNETTE_LIGUE}
          size={DIAMETRE_AVATAR_DISCUSSION}
          transition={0}
          uri={photoUrl}
        />
      ) : (
        <TexteV2 scalable={false} style={emoji ? EMOJI : undefined} typo="titreSection">
          {emoji || initial.toUpperCase()}
        </TexteV2>
      )}
    </View>
  );
}

export const { tile: __vignetteLigue } = StyleSheet.create({
  tile: {
    width: DIAMETRE_AVATAR_DISCUSSION,
    height: DIAMETRE_AVATAR_DISCUSSION,
    borderRadius: RAYON_VIGNETTE_LIGUE,
    borderCurve: 'continuous',
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
