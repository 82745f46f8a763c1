import type { ComponentProps } from 'react';
import { Pressable as PlatformPressable } from 'react-native';
import { motion } from '#/design/motion/motion';
import { seuilAppuiLongCompense } from './longPressDelay';
import { attenteDeLAppui } from './pressPlatform';
import { flips, takePress } from './tapRun';

export type PressableProps = ComponentProps<typeof PlatformPressable> & {
  /** Each tap of a quick run is a press of its own, as on a key. A switch and a box do so by themselves. */
  countsTaps?: boolean;
};

/** The platform's pressable, which a finger that starts to scroll doesn't light up. */
export function Pressable({
  unstable_pressDelay: delay = motion.appui.retourDiffere,
  delayLongPress,
  accessibilityRole,
  countsTaps = flips(accessibilityRole),
  onPress,
  ...props
}: PressableProps) {
  return (
    <PlatformPressable
      {...props}
      {...attenteDeLAppui(delay)}
      accessibilityRole={accessibilityRole}
      delayLongPress={seuilAppuiLongCompense(delayLongPress, delay)}
      onPress={onPress && ((event) => (takePress(event?.currentTarget, countsTaps) ? onPress(event) : undefined))}
    />
  );
}
