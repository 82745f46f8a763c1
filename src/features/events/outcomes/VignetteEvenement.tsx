import { StyleSheet, View } from 'react-native';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { RAYONS } from '#/design/tokens/layout';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { SANS_FLOU } from '#/ui/images/sansFlou';

const TAILLES = {
  44: { height: 32, borderRadius: RAYONS.vignette },
  46: { height: 32, borderRadius: RAYONS.vignette },
  48: { height: 34, borderRadius: RAYONS.pastille },
  60: { height: 42, borderRadius: RAYONS.pastille },
  72: { height: 50, borderRadius: RAYONS.pastille },
};

interface VignetteEvenementProps {
  uri?: string | null;
  largeur?: keyof typeof TAILLES;
}

export function VignetteEvenement({ uri, largeur = 60 }: VignetteEvenementProps) {
  const { piste } = useRefonte();
  return (
    <View style={[styles.cadre, { width: largeur, backgroundColor: piste }, TAILLES[largeur]]}>
      {uri ? <OptimizedImage blurhash={SANS_FLOU} decodeWidth={largeur} height="100%" uri={uri} width="100%" /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ cadre: { overflow: 'hidden', borderCurve: 'continuous' } });
