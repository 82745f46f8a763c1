import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { withAlpha } from '#/design/images/withAlpha';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { SurLeClavier } from './SurLeClavier';

interface PiedProps {
  /** Rides on the keyboard. */
  avecClavier?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The main action, under the scrolling content. */
export function PiedCouloir({ avecClavier = false, style, children }: PiedProps) {
  const { page } = useRefonteV2();
  const { bottom } = useSafeAreaInsets();
  const bas = Math.max(bottom, COMPOSANTS_V2.actionCollee.bas);
  const barre = (
    <View style={[styles.barre, { backgroundColor: page, paddingBottom: bas }, style]}>
      <LinearGradient colors={[withAlpha(page, 0), page]} style={styles.fondu} />
      {children}
    </View>
  );
  if (!avecClavier) return barre;
  // Over the keyboard there is no gesture bar to keep clear of.
  return <SurLeClavier enfoncement={bas - ESPACES_V2.ml}>{barre}</SurLeClavier>;
}

const FONDU = 24;

const styles = StyleSheet.create({
  barre: { gap: ESPACES_V2.xs, paddingTop: ESPACES_V2.m, paddingHorizontal: MESURES_V2.marge },
  // What scrolls fades out under the bar.
  fondu: { position: 'absolute', top: -FONDU, left: 0, right: 0, height: FONDU, pointerEvents: 'none' },
});
