import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { cloudinaryPresets } from '#/design/images/cdn';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { familleV2 } from '#/design/tokens/textRoles';
import { segmentsSurlignes } from '#/features/wall/search/highlight';
import { Icon } from '#/ui/icon/Icon';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { withoutDirectionOverrides } from '#/ui/links/linkSegments';
import { Text } from '#/ui/text/Text';
import type { TexteV2Props } from '#/ui/text/TexteV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

export function useFiletAuDessus(suit: boolean) {
  const couleurs = useRefonteV2();
  return suit ? filet(couleurs.filet, 'haut') : null;
}

interface LigneProps {
  /** What a screen reader says, piece by piece. */
  lecture: readonly (string | null | undefined)[];
  suit: boolean;
  onPress: () => void;
  testID: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The button that each row of the search is. */
export function Ligne({ lecture, suit, onPress, testID, style, children }: LigneProps) {
  const trait = useFiletAuDessus(suit);
  return (
    <Touchable
      accessibilityLabel={lecture.filter(Boolean).join(', ')}
      flat
      noScale
      onPress={() => onPress()}
      style={[rowStyles.ligne, trait, style]}
      testID={testID}
    >
      {children}
    </Touchable>
  );
}

export function Meta({ children }: { children: string }) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <TexteV2 couleur={texteTertiaire} numberOfLines={1} typo="meta">
      {children}
    </TexteV2>
  );
}

export function Chevron() {
  const { texteTertiaire } = useRefonteV2();
  return <Icon color={texteTertiaire} name="chevron-forward" size={16} />;
}

export const Diese = ({ couleur, taille = 18 }: { couleur: string; taille?: number }) => (
  <Svg height={taille} viewBox="0 0 24 24" width={taille}>
    <Path
      d="M9 4L7 20M17 4L15 20M4 9H20M3 15H19"
      fill="none"
      stroke={couleur}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeWidth={1.9}
    />
  </Svg>
);

interface TexteSurligneProps extends Pick<TexteV2Props, 'typo' | 'numberOfLines' | 'style'> {
  texte: string;
  terme: string;
}

export function TexteSurligne({ texte, terme, ...props }: TexteSurligneProps) {
  const { selection, sombre } = useRefonteV2();
  const surligne = { backgroundColor: selection, fontFamily: familleV2('corpsSerreGras', sombre) };
  return (
    <TexteV2 {...props}>
      {segmentsSurlignes(withoutDirectionOverrides(texte), terme).map((segment, place) =>
        segment.trouve ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: the pieces of a text have only their places.
          <Text key={place} style={surligne} variant="inherit">
            {segment.texte}
          </Text>
        ) : (
          segment.texte
        ),
      )}
    </TexteV2>
  );
}

const { largeur, hauteur } = COMPOSANTS_V2.carteKlash.vignette;

export const Vignette = ({ adresse }: { adresse: string | null | undefined }) =>
  adresse ? (
    <OptimizedImage
      borderRadius={RAYONS_V2.vignette}
      decodeWidth={largeur}
      height={hauteur}
      uri={cloudinaryPresets.eventThumbnail(adresse) ?? adresse}
      width={largeur}
    />
  ) : null;

export const rowStyles = StyleSheet.create({
  ligne: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    minHeight: MESURES_V2.cible,
    paddingVertical: ESPACES_V2.ml,
  },
  textes: { flex: 1, gap: ESPACES_V2.micro },
});
