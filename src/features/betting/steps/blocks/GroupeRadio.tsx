import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { RAYONS_V2 } from '#/design/tokens/layout';

export function GroupeRadio({ children, accessibilityLabel }: { children: ReactNode; accessibilityLabel: string }) {
  const { surFeuille } = useRefonteV2();
  return (
    <View
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="radiogroup"
      style={[styles.groupe, { backgroundColor: surFeuille }]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  groupe: { borderRadius: RAYONS_V2.groupe, borderCurve: 'continuous', overflow: 'hidden' },
});
