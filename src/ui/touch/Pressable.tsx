import type { ComponentProps } from 'react';
import { Pressable as PlatformPressable } from 'react-native';
import { motion } from '#/design/motion/motion';
import { seuilAppuiLongCompense } from './longPressDelay';
import { attenteDeLAppui } from './pressPlatform';

export type PressableProps = ComponentProps<typeof PlatformPressable>;

/** The platform's pressable, which a finger that starts to scroll doesn't light up. */
export function Pressable({
  unstable_pressDelay: delay = motion.appui.retourDiffere,
  delayLongPress,
  ...props
}: PressableProps) {
  return (
    <PlatformPressable
      {...props}
      {...attenteDeLAppui(delay)}
      delayLongPress={seuilAppuiLongCompense(delayLongPress, delay)}
    />
  );
}
