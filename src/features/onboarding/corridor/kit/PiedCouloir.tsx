import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { FonduDuPied } from '#/ui/sheets/FonduDuPied';
import { GardeDArrivee } from '#/ui/sheets/GardeDArrivee';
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
      <FonduDuPied fond={page} />
      {children}
      <GardeDArrivee page="pied" />
    </View>
  );
  if (!avecClavier) return barre;
  // Over the keyboard there is no gesture bar to keep clear of.
  return <SurLeClavier enfoncement={bas - ESPACES_V2.ml}>{barre}</SurLeClavier>;
}

const styles = StyleSheet.create({
  barre: { gap: ESPACES_V2.xs, paddingTop: ESPACES_V2.m, paddingHorizontal: MESURES_V2.marge },
});
