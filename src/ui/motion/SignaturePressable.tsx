import type { StyleProp, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { Pressable, type PressableProps } from '#/ui/touch/Pressable';
import { useDansUnDefilement } from '#/ui/touch/scrollArea';
import { type SignatureOptions, useSignatureInteraction } from './useSignatureInteraction';

export interface SignaturePressableProps
  extends Omit<PressableProps, 'style' | 'disabled' | 'accessibilityState'>,
    Pick<SignatureOptions, 'scale' | 'haptic' | 'disabled'> {
  style?: StyleProp<ViewStyle>;
}

const PressableAnime = Animated.createAnimatedComponent(Pressable);

export function SignaturePressable({
  onPress,
  onPressIn,
  onPressOut,
  scale,
  haptic,
  disabled = false,
  hitSlop = 8,
  accessibilityRole = 'button',
  style,
  unstable_pressDelay,
  ...props
}: SignaturePressableProps) {
  const appui = useSignatureInteraction({ scale, haptic, disabled });
  const attente = useDansUnDefilement() ? motion.appui.retourDiffere : 0;
  return (
    <PressableAnime
      {...props}
      accessibilityRole={accessibilityRole}
      accessibilityState={{ disabled }}
      disabled={disabled}
      hitSlop={hitSlop}
      onPress={disabled ? undefined : onPress}
      onPressIn={(event) => {
        appui.onPressIn();
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        appui.onPressOut();
        onPressOut?.(event);
      }}
      style={[appui.animatedStyle, style]}
      unstable_pressDelay={unstable_pressDelay ?? attente}
    />
  );
}
