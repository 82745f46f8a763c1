import { type ReactNode, useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, MOUVEMENT_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { GardeDArrivee } from '#/ui/sheets/GardeDArrivee';

interface FeuilleProps {
  ouverte: boolean;
  onFermer: () => void;
  children: ReactNode;
}

const COURSE = 28;
const COURBE = Easing.bezier(0.2, 0.8, 0.2, 1);

function useProgressions(ouverte: boolean) {
  const reduit = useMouvementReduit();
  const [absente, setAbsente] = useState(true);
  if (ouverte && absente) setAbsente(false);
  const voile = useSharedValue(0);
  const feuille = useSharedValue(0);

  useEffect(() => {
    const but = ouverte ? 1 : 0;
    const duration = reduit ? MOUVEMENT_V2.fonduReduit : MOUVEMENT_V2.feuilleMontee;
    const partir = (finie: boolean | undefined) => {
      'worklet';
      if (finie && but === 0) scheduleOnRN(setAbsente, true);
    };
    voile.set(withTiming(but, { duration, reduceMotion: ReduceMotion.Never }));
    feuille.set(withTiming(but, { duration, easing: COURBE, reduceMotion: ReduceMotion.Never }, partir));
    return () => {
      cancelAnimation(voile);
      cancelAnimation(feuille);
    };
  }, [ouverte, reduit, voile, feuille]);

  const styleVoile = useAnimatedStyle(() => ({ opacity: voile.get() }));
  const styleFeuille = useAnimatedStyle(() => ({
    opacity: feuille.get(),
    transform: [{ translateY: reduit ? 0 : (1 - feuille.get()) * COURSE }],
  }));
  return { absente, styleVoile, styleFeuille };
}

/** A sheet that belongs to its page: what it opens stands above it, and it is still there afterwards. */
export function FeuilleDuCouloir({ ouverte, onFermer, children }: FeuilleProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { bottom } = useSafeAreaInsets();
  const { absente, styleVoile, styleFeuille } = useProgressions(ouverte);
  return (
    <View
      accessibilityViewIsModal={ouverte}
      aria-hidden={!ouverte}
      aria-modal={ouverte}
      importantForAccessibility={ouverte ? 'auto' : 'no-hide-descendants'}
      role="dialog"
      // Once it has gone, no finger, no keyboard and no screen reader finds it.
      style={[styles.calque, { display: absente ? 'none' : 'flex', pointerEvents: ouverte ? 'auto' : 'none' }]}
    >
      <Animated.View style={[styles.calque, { backgroundColor: p.voile }, styleVoile]}>
        <Pressable
          accessibilityLabel={t('common.close')}
          accessibilityRole="button"
          onPress={onFermer}
          style={styles.fermer}
          testID="zarnel-sheet-scrim"
        />
      </Animated.View>
      <Animated.View
        style={[
          styles.feuille,
          { backgroundColor: p.feuille, paddingBottom: Math.max(bottom, COMPOSANTS_V2.feuille.bas) },
          styleFeuille,
        ]}
        testID="zarnel-sheet"
      >
        {children}
      </Animated.View>
      <GardeDArrivee page={ouverte ? 'feuille' : undefined} />
    </View>
  );
}

const styles = StyleSheet.create({
  calque: { ...StyleSheet.absoluteFill },
  fermer: { flex: 1, cursor: 'auto' },
  feuille: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    gap: ESPACES_V2.ml,
    paddingTop: COMPOSANTS_V2.feuille.cotes + ESPACES_V2.m,
    paddingHorizontal: COMPOSANTS_V2.feuille.cotes,
    borderTopLeftRadius: RAYONS_V2.feuille,
    borderTopRightRadius: RAYONS_V2.feuille,
    borderCurve: 'continuous',
  },
});
