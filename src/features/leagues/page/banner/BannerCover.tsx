import { StyleSheet, View } from 'react-native';
import { cloudinaryPresets } from '#/design/images/cdn';
import { SOMBRE_V2 } from '#/design/tokens/colorSets';
import { VOILE_LIGUE } from '#/design/tokens/surfaceColors';
import { GradientFill } from '#/ui/images/GradientFill';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { SANS_FLOU } from '#/ui/images/sansFlou';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { LargeTextWash } from './LargeTextWash';

const { haut, bas } = VOILE_LIGUE;

/** The league's photo, veiled where texts stand on it. */
export function BannerCover({ coverUrl, complete }: { coverUrl: string; complete: boolean }) {
  const lowerVeil = useTexteTresGrand() ? { top: haut.hauteur } : { height: complete ? bas.complete : bas.compacte };
  return (
    <View style={styles.cover}>
      <OptimizedImage
        blurhash={SANS_FLOU}
        height="100%"
        uri={cloudinaryPresets.profileCover(coverUrl) ?? coverUrl}
        width="100%"
      />
      <LargeTextWash />
      <View style={styles.upper}>
        <GradientFill colors={haut.couleurs} offsets={haut.positions} />
      </View>
      <View style={[styles.lower, lowerVeil]}>
        <GradientFill colors={bas.couleurs} offsets={bas.positions} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, backgroundColor: SOMBRE_V2.carte, pointerEvents: 'none' },
  upper: { position: 'absolute', left: 0, right: 0, top: 0, height: haut.hauteur },
  lower: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
