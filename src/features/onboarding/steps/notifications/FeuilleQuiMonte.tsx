import { type ReactNode, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { Easing, ReduceMotion, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, MOUVEMENT_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { GardeDArrivee } from '#/ui/sheets/GardeDArrivee';

const DECALAGE_FEUILLE = 28;
const COURBE = Easing.bezier(0.2, 0.8, 0.2, 1);

/** Comes up with its page and stays: there is nothing to close. */
export function FeuilleQuiMonte({ children }: { children: ReactNode }) {
  const { feuille } = useRefonteV2();
  const { bottom } = useSafeAreaInsets();
  const reduit = useMouvementReduit();
  const montee = useSharedValue(0);
  useEffect(() => {
    const duration = reduit ? MOUVEMENT_V2.fonduReduit : MOUVEMENT_V2.feuilleMontee;
    montee.set(withTiming(1, { duration, easing: COURBE, reduceMotion: ReduceMotion.Never }));
  }, [montee, reduit]);
  const entree = useAnimatedStyle(() => ({
    opacity: montee.get(),
    transform: [{ translateY: reduit ? 0 : (1 - montee.get()) * DECALAGE_FEUILLE }],
  }));
  return (
    <Animated.View
      style={[
        styles.feuille,
        { backgroundColor: feuille, paddingBottom: Math.max(bottom, COMPOSANTS_V2.feuille.bas) },
        entree,
      ]}
    >
      {children}
      <GardeDArrivee page="feuille" />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  feuille: {
    paddingTop: ESPACES_V2.xl,
    paddingHorizontal: COMPOSANTS_V2.feuille.cotes,
    borderTopLeftRadius: RAYONS_V2.feuille,
    borderTopRightRadius: RAYONS_V2.feuille,
    borderCurve: 'continuous',
  },
});
