import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';

/** Holds rows of figures. */
export function BlocChiffres({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const { surFeuille } = useRefonteV2();
  return <View style={[styles.bloc, { backgroundColor: surFeuille }, style]}>{children}</View>;
}

const styles = StyleSheet.create({
  bloc: {
    paddingHorizontal: ESPACES_V2.l,
    paddingVertical: ESPACES_V2.xs,
    borderRadius: RAYONS_V2.bloc,
    borderCurve: 'continuous',
  },
});
