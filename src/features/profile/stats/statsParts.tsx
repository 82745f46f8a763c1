import { type ReactNode, useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ReduceMotion, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { numberOf } from '#/core/api/servedRows';
import { formatNombre } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, MOUVEMENT_V2, OPACITE, RAYONS_V2 } from '#/design/tokens/layout';
import { EnTeteSectionV2 } from '#/ui/text/EnTeteSectionV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';

const UNKNOWN = '—';

/** A figure that wasn't served is never shown as 0. */
export function figure(served: unknown, format: (value: number) => string = formatNombre) {
  const value = numberOf(served);
  return value === undefined || Number.isNaN(value) ? UNKNOWN : format(value);
}

export const isKnown = ({ valeur }: { valeur: string }) => valeur !== UNKNOWN;

/** Dims figures while the next ones are read. A fade is no motion: it stays for those who ask for less. */
export function useEstompeDeRelecture(isDimmed: boolean) {
  const opacity = useSharedValue(1);
  useEffect(() => {
    const timing = { duration: MOUVEMENT_V2.fonduReduit, reduceMotion: ReduceMotion.Never };
    opacity.set(withTiming(isDimmed ? OPACITE.eteinte : 1, timing));
  }, [opacity, isDimmed]);
  return useAnimatedStyle(() => ({ opacity: opacity.get() }));
}

export function StatsCard({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const { carte } = useRefonteV2();
  return <View style={[styles.card, { backgroundColor: carte }, style]}>{children}</View>;
}

export const StatsSection = ({ titre, testID, children }: { titre: string; testID: string; children: ReactNode }) => (
  <View style={styles.section} testID={testID}>
    <EnTeteSectionV2 haut={MESURES_V2.sectionsDenses} titre={titre} />
    {children}
  </View>
);

export function Tuiles({ children }: { children: ReactNode }) {
  const isStacked = useTexteTresGrand();
  return <View style={[styles.tiles, !isStacked && styles.row]}>{children}</View>;
}

export function Tuile({ valeur, libelle, testID }: { valeur: string; libelle: string; testID: string }) {
  const { carte, texteTertiaire } = useRefonteV2();
  const isStacked = useTexteTresGrand();
  return (
    <View
      accessibilityLabel={`${valeur} ${libelle}`}
      accessible
      style={[styles.card, !isStacked && styles.share, { backgroundColor: carte }]}
      testID={testID}
    >
      <TexteV2 typo="montant">{valeur}</TexteV2>
      <TexteV2 couleur={texteTertiaire} typo="meta">
        {libelle}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: ESPACES_V2.l, borderRadius: RAYONS_V2.bloc, borderCurve: 'continuous' },
  section: { gap: ESPACES_V2.ml },
  tiles: { gap: ESPACES_V2.m },
  row: { flexDirection: 'row' },
  share: { flex: 1, paddingHorizontal: ESPACES_V2.ml },
});
