import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolateColor,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { useV2Palette } from '#/design/theme/useTheme';
import { etatAria } from '#/ui/touch/ariaState';
import { Pressable } from '#/ui/touch/Pressable';
import { ZoneElargie } from '#/ui/touch/pressPlatform';

const PISTE = { largeur: 42, hauteur: 26, rayon: 13, rembourrage: 3, bouton: 20 };
export const COURSE = PISTE.largeur - 2 * PISTE.rembourrage - PISTE.bouton;
const MARGE = 10;

const TOUJOURS = { reduceMotion: ReduceMotion.Never };
const GLISSE = { duration: motion.duration.fast, easing: motion.easing.standard, ...TOUJOURS };
const SERRE = { duration: motion.duration.instant, ...TOUJOURS };
const RELACHE = { ...motion.spring.snappy, ...TOUJOURS };

interface BasculeProps {
  value: boolean;
  onValueChange: (value: boolean) => void;
  disabled?: boolean;
  accessibilityLabel?: string;
  testID?: string;
}

/** On or off. It moves when its owner passes the new value, not when it is pressed. */
export function Bascule({ value, onValueChange, disabled = false, accessibilityLabel, testID }: BasculeProps) {
  const { gauge, accent, inert } = useV2Palette();
  const reduit = useMouvementReduit();
  const cible = value ? 1 : 0;
  const progression = useSharedValue(cible);
  const appui = useSharedValue(1);

  useEffect(() => {
    progression.set(reduit ? cible : withTiming(cible, GLISSE));
  }, [progression, cible, reduit]);

  const piste = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(progression.get(), [0, 1], [gauge.track, accent.fill]),
  }));
  const bouton = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(progression.get(), [0, 1], [inert, accent.onFill]),
    transform: [{ translateX: progression.get() * COURSE }, { scale: appui.get() }],
  }));

  const etat = { checked: value, disabled };
  return (
    <Pressable
      {...etatAria(etat)}
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="switch"
      accessibilityState={etat}
      disabled={disabled}
      hitSlop={MARGE}
      onPress={() => onValueChange(!value)}
      onPressIn={() => {
        if (!reduit) appui.set(withTiming(0.88, SERRE));
      }}
      onPressOut={() => {
        if (!reduit) appui.set(withSpring(1, RELACHE));
      }}
      testID={testID}
    >
      <ZoneElargie marge={MARGE} />
      <View style={disabled && styles.eteint}>
        <Animated.View style={[styles.piste, piste]}>
          <Animated.View style={[styles.bouton, bouton]} testID="bascule-bouton" />
        </Animated.View>
      </View>
    </Pressable>
  );
}

export default Bascule;

const styles = StyleSheet.create({
  eteint: { opacity: 0.4 },
  piste: {
    width: PISTE.largeur,
    height: PISTE.hauteur,
    padding: PISTE.rembourrage,
    borderRadius: PISTE.rayon,
    borderCurve: 'continuous',
  },
  bouton: { width: PISTE.bouton, height: PISTE.bouton, borderRadius: PISTE.bouton / 2 },
});
