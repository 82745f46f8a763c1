import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';

/** The stage on which an item is shown. */
export function Plateau({ hauteur, rayon = 6, children }: { hauteur: number; rayon?: number; children: ReactNode }) {
  const { secondaire } = useRefonteV2();
  return (
    <View style={[styles.plateau, { height: hauteur, borderRadius: rayon, backgroundColor: secondaire }]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  plateau: { alignItems: 'center', justifyContent: 'center', borderCurve: 'continuous', overflow: 'hidden' },
});
