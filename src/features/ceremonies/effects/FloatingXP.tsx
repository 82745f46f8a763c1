import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { accelerationQuadratique, decelerationQuadratique } from '#/design/motion/curves';
import { mouvementReduit } from '#/design/motion/useMouvementReduit';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { MOUVEMENT_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { PuceXp } from '#/features/ceremonies/kit/PuceXp';
import type { Point } from '#/features/ceremonies/queue/effects';

const RISE = 52;
const RISE_MS = 700;
const HOLD_MS = 600;
const MARGIN_MS = 100;
const FADE = { duration: MOUVEMENT_V2.fonduReduit, reduceMotion: ReduceMotion.Never };

interface Props {
  amount: number | string;
  /** Of its top left corner. */
  position?: Point;
  onComplete?: () => void;
}

/** Experience that rises and fades where it was earned. */
export function FloatingXP({ amount, position, onComplete }: Props) {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const [isCalm] = useState(mouvementReduit);
  const [isOver, setIsOver] = useState(false);
  const montee = useSharedValue(0);
  const opacite = useSharedValue(isCalm ? 0 : 1);
  const end = useEffectEvent(() => {
    setIsOver(true);
    onComplete?.();
  });

  useEffect(() => {
    if (isCalm) {
      const leave = withDelay(HOLD_MS, withTiming(0, FADE), ReduceMotion.Never);
      opacite.set(withSequence(ReduceMotion.Never, withTiming(1, FADE), leave));
    } else {
      montee.set(withTiming(-RISE, { duration: RISE_MS, easing: decelerationQuadratique }));
      opacite.set(withTiming(0, { duration: RISE_MS, easing: accelerationQuadratique }));
    }
    const timer = setTimeout(end, (isCalm ? 2 * FADE.duration + HOLD_MS : RISE_MS) + MARGIN_MS);
    return () => clearTimeout(timer);
  }, [isCalm, montee, opacite]);

  const style = useAnimatedStyle(() => ({ opacity: opacite.get(), transform: [{ translateY: montee.get() }] }));
  if (isOver) return null;
  const place = position ? { left: position.x, top: position.y } : styles.usualPlace;
  return (
    <Animated.View aria-hidden style={[styles.chip, { backgroundColor: page }, place, style]} testID="xp-flottant">
      <PuceXp grande libelle={t('profile.succes.rewardXp', { xp: amount })} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  chip: { position: 'absolute', zIndex: 10002, borderRadius: RAYONS_V2.pastille, pointerEvents: 'none' },
  usualPlace: { right: 24, top: '38%' },
});
