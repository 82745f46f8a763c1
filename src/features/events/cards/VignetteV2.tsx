import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { RAYONS_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { SANS_FLOU } from '#/ui/images/sansFlou';
import { iconeDeCategorie } from './iconeDeCategorie';

interface VignetteProps {
  uri?: string | null;
  largeur?: number;
  hauteur?: number;
  rayon?: number;
  /** The event's own word for it: its pictogram stands in for a missing picture. */
  categorie?: string | null;
}

const PART_DU_PICTOGRAMME = 0.45;

export function VignetteV2({ uri, largeur = 56, hauteur = 40, rayon = RAYONS_V2.bulle, categorie }: VignetteProps) {
  const { secondaire, texteTertiaire } = useRefonteV2();
  const cadre = { width: largeur, height: hauteur, borderRadius: rayon, backgroundColor: secondaire };
  if (uri)
    return (
      <OptimizedImage
        blurhash={SANS_FLOU}
        decodeWidth={largeur}
        style={cadre}
        height={hauteur}
        uri={uri}
        width={largeur}
      />
    );
  return (
    <View aria-hidden style={[styles.cadre, cadre]} testID="vignette-pictogramme">
      <Icon
        color={texteTertiaire}
        name={iconeDeCategorie(categorie)}
        size={Math.round(PART_DU_PICTOGRAMME * Math.min(largeur, hauteur))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  cadre: { alignItems: 'center', justifyContent: 'center', borderCurve: 'continuous' },
});
