import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';

interface BlocProps {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A card of the event page. */
export function Bloc({ children, style, testID }: BlocProps) {
  const { carte } = useRefonteV2();
  return (
    <View style={[styles.bloc, { backgroundColor: carte }, style]} testID={testID}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  bloc: {
    marginHorizontal: MESURES_V2.marge,
    padding: ESPACES_V2.l,
    borderRadius: RAYONS_V2.bloc,
    borderCurve: 'continuous',
  },
});
