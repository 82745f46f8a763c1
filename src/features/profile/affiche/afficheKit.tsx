import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getAvatarGradient } from '#/design/images/memberColors';
import { noirA, onPhoto } from '#/design/palette/onPhoto';
import { radiusV2 } from '#/design/palette/radiusV2';
import { Icon } from '#/ui/icon/Icon';
import { GradientFill } from '#/ui/images/GradientFill';
import { Touchable } from '#/ui/touch/Touchable';

interface ButtonProps {
  icon: string;
  onPress: () => void;
  accessibilityLabel: string;
  forme?: 'pastille' | 'disque';
  testID?: string;
}

export const AfficheChromeButton = ({ icon, forme = 'pastille', ...touch }: ButtonProps) => (
  <Touchable {...touch} hitSlop={8} style={[styles.button, SHAPES[forme]]}>
    <Icon color={onPhoto.text} name={icon} size={22} />
  </Touchable>
);

const SHAPES = {
  pastille: { borderRadius: radiusV2.inner, borderCurve: 'continuous', backgroundColor: noirA(0.55) },
  disque: { borderRadius: radiusV2.pill, backgroundColor: onPhoto.control },
} as const;

const STOPS = [0, 0.24, 0.48, 0.72, 1] as const;
const OVER_A_PHOTO = [noirA(0.42), noirA(0.06), noirA(0.2), noirA(0.7), noirA(0.9)] as const;
const OVER_A_FILL = [noirA(0.2), noirA(0.03), noirA(0.1), noirA(0.32), noirA(0.45)] as const;

export const AfficheScrim = ({ style, sansPhoto = false }: { style?: StyleProp<ViewStyle>; sansPhoto?: boolean }) => (
  <LinearGradient
    colors={sansPhoto ? OVER_A_FILL : OVER_A_PHOTO}
    locations={STOPS}
    style={[StyleSheet.absoluteFill, styles.untouched, style]}
  />
);

export const CouvertureParDefaut = memo(function CouvertureParDefaut({ username }: { username: string }) {
  return (
    <View style={[StyleSheet.absoluteFill, styles.untouched]} testID="couverture-par-defaut">
      <GradientFill colors={getAvatarGradient(username)} diagonal />
    </View>
  );
});

const styles = StyleSheet.create({
  button: { width: 34, height: 34, alignItems: 'center', justifyContent: 'center' },
  untouched: { pointerEvents: 'none' },
});
