import { memo } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useColors } from '#/design/theme/useTheme';
import { fontFamily } from '#/design/tokens/fonts';
import { fs } from '#/design/tokens/typeScale';
import { Text } from '#/ui/text/Text';
import { grandTitreAu, hauteurBarre } from './grandTitreGeometry';

interface GrandTitreProps {
  titre: string;
  scrollY: SharedValue<number>;
  retrait?: number;
  retraitGauche?: number;
  /** Its size, before the steps of the type scale. */
  corps?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const CORPS = 28;
const INTERLIGNE = 34;

/** The title with which a page starts. It shrinks and fades as the page scrolls. */
export const GrandTitre = memo(function GrandTitre({
  titre,
  scrollY,
  retrait = 0,
  retraitGauche = retrait,
  corps = CORPS,
  style,
  testID = 'grand-titre',
}: GrandTitreProps) {
  const { text } = useColors();
  const repli = useAnimatedStyle(() => grandTitreAu(scrollY.get()));
  return (
    <Animated.View
      style={[styles.couche, { paddingLeft: retraitGauche, paddingRight: retrait }, repli, style]}
      testID={testID}
    >
      <Text
        accessibilityRole="header"
        color={text.main}
        numberOfLines={1}
        style={[styles.titre, { fontSize: fs(corps), lineHeight: Math.round((INTERLIGNE * corps) / CORPS) }]}
        variant="h1"
      >
        {titre}
      </Text>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  couche: { height: hauteurBarre(), justifyContent: 'center', transformOrigin: 'left center' },
  titre: { fontFamily: fontFamily.bold, letterSpacing: -0.9 },
});
