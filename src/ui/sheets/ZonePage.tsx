import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

const nombre = (valeur: unknown) => (typeof valeur === 'number' ? valeur : 0);

/** The content of a sliding page, kept clear of the phone's bars on top of its own padding. */
export function ZonePage({ style, children }: { style?: StyleProp<ViewStyle>; children?: ReactNode }) {
  const { top, bottom } = useSafeAreaInsets();
  const {
    padding,
    paddingVertical = padding,
    paddingTop = paddingVertical,
    paddingBottom = paddingVertical,
  } = StyleSheet.flatten(style) ?? {};
  return (
    <View style={[style, { paddingTop: nombre(paddingTop) + top, paddingBottom: nombre(paddingBottom) + bottom }]}>
      {children}
    </View>
  );
}
