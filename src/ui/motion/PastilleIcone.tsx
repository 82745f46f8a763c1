import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useColors } from '#/design/theme/useTheme';
import { Icon } from '#/ui/icon/Icon';

interface PastilleIconeProps {
  name: string;
  fill: string;
  size?: number;
  tailleGlyphe?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export const rayonPour = (taille: number) => (taille <= 32 ? radiusV2.chip : radiusV2.inner);

/** A small filled tile with an icon on it. */
export const PastilleIcone = memo(function PastilleIcone({
  name,
  fill,
  size = 30,
  tailleGlyphe,
  style,
  testID,
}: PastilleIconeProps) {
  const { role } = useColors();
  return (
    <View
      style={[styles.tuile, { width: size, height: size, borderRadius: rayonPour(size), backgroundColor: fill }, style]}
      testID={testID}
    >
      <Icon color={role.onAccentFill} name={name} size={tailleGlyphe ?? Math.round(size * 0.6)} weight="fill" />
    </View>
  );
});

export default PastilleIcone;

const styles = StyleSheet.create({
  tuile: { alignItems: 'center', justifyContent: 'center', borderCurve: 'continuous' },
});
