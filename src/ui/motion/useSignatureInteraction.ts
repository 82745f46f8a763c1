import { ReduceMotion, useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { styleDeLEchelle } from '#/ui/touch/pressFeedback';

type EchelleDAppui = keyof typeof motion.scale;

export interface SignatureOptions {
  scale?: EchelleDAppui;
  /** Has no effect: what happened decides whether the phone vibrates, not the touch. */
  haptic?: keyof typeof motion.haptic | 'none';
  disabled?: boolean;
  respectReducedMotion?: boolean;
}

// The option above decides, not the animation itself.
const ENFONCE = {
  duration: motion.duration.instant,
  easing: motion.easing.standard,
  reduceMotion: ReduceMotion.Never,
};
const RELACHE = { ...motion.spring.lacher, reduceMotion: ReduceMotion.Never };

/** Shrinks a view while a finger is on it, and lets it spring back. */
export function useSignatureInteraction({
  scale = 'standard',
  disabled = false,
  respectReducedMotion = true,
}: SignatureOptions = {}) {
  const pressed = useSharedValue(1);
  const aBouge = useSharedValue(false);
  const saute = useMouvementReduit() && respectReducedMotion;

  const animatedStyle = useAnimatedStyle(() => styleDeLEchelle(aBouge.get(), pressed.get()));

  const onPressIn = () => {
    if (disabled) return;
    aBouge.set(true);
    pressed.set(saute ? motion.scale[scale] : withTiming(motion.scale[scale], ENFONCE));
  };
  // Also while disabled: a view that was pressed before must not stay small.
  const onPressOut = () => pressed.set(saute ? 1 : withSpring(1, RELACHE));

  return { animatedStyle, onPressIn, onPressOut };
}
