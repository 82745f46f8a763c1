import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { RAYONS } from '#/design/tokens/layout';
import { VERRE } from '#/design/tokens/surfaceColors';
import { contour } from '#/design/tokens/surfaceStyles';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { type FondVerre, fondDeRepli, VOILE_ETROIT, VOILE_LARGE } from './fondVerre';

export { dominanteLisible, type FondVerre, fondDeRepli } from './fondVerre';

interface CarteVerreProps {
  fond?: FondVerre | null | undefined;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  etroite?: boolean | undefined;
}

const FORMES = {
  large: { repli: VERRE.repli, opacite: VOILE_LARGE, voile: VERRE.voile },
  etroite: { repli: VERRE.repliEtroit, opacite: VOILE_ETROIT, voile: VERRE.voileEtroit },
};

/** A card of dark glass over a picture. White text can be read on it, whatever the picture. */
export function CarteVerre({ fond, children, style, etroite = false }: CarteVerreProps) {
  const forme = etroite ? 'etroite' : 'large';
  const { repli, opacite, voile } = FORMES[forme];
  const backgroundColor = fondDeRepli(fond, repli, opacite);
  return (
    <View style={[styles.carte, { backgroundColor }, style]}>
      {fond?.floutee ? (
        <OptimizedImage
          accessibilityIgnoresInvertColors
          aria-hidden
          decodeWidth={480}
          style={StyleSheet.absoluteFill}
          uri={fond.floutee}
        />
      ) : null}
      <View style={[styles.voile, { backgroundColor: voile }]} />
      <View style={styles[forme]}>{children}</View>
      <View style={styles.lisere} />
    </View>
  );
}

const forme = { borderRadius: RAYONS.carte, borderCurve: 'continuous' } as const;

const styles = StyleSheet.create({
  carte: { ...forme, overflow: 'hidden' },
  voile: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  large: { paddingTop: 14, paddingHorizontal: 14, paddingBottom: 16 },
  etroite: { flex: 1, gap: 10, padding: 12 },
  lisere: { ...StyleSheet.absoluteFill, ...forme, ...contour(VERRE.liseré), pointerEvents: 'none' },
});
