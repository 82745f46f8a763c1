import type { ComponentProps } from 'react';
import { Pressable as PlatformPressable } from 'react-native';
import { motion } from '#/design/motion/motion';
import { seuilAppuiLongCompense } from './longPressDelay';
import { attenteDeLAppui } from './pressPlatform';
import { isStraySecondTap } from './secondTap';

export type PressableProps = ComponentProps<typeof PlatformPressable>;

/** The platform's pressable, which a finger that starts to scroll doesn't light up. */
export function Pressable({
  unstable_pressDelay: delay = motion.appui.retourDiffere,
  delayLongPress,
  onPress,
  ...props
}: PressableProps) {
  const { testID, accessibilityLabel } = props;
  return (
    <PlatformPressable
      {...props}
      {...attenteDeLAppui(delay)}
      delayLongPress={seuilAppuiLongCompense(delayLongPress, delay)}
      onPress={onPress && ((event) => isStraySecondTap(event, `${testID} ${accessibilityLabel}`) || onPress(event))}
    />
  );
}
