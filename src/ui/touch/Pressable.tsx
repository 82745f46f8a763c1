import type { ComponentProps } from 'react';
import { Pressable as PlatformPressable } from 'react-native';
import { motion } from '#/design/motion/motion';
import { seuilAppuiLongCompense } from './longPressDelay';
import { attenteDeLAppui } from './pressPlatform';
import { takePress } from './tapRun';

export type PressableProps = ComponentProps<typeof PlatformPressable> & {
  /** Each tap of a quick run is a press of its own, as on a key. */
  countsTaps?: boolean;
};

/** The platform's pressable, which a finger that starts to scroll doesn't light up. */
export function Pressable({
  unstable_pressDelay: delay = motion.appui.retourDiffere,
  delayLongPress,
  countsTaps = false,
  onPress,
  ...props
}: PressableProps) {
  return (
    <PlatformPressable
      {...props}
      {...attenteDeLAppui(delay)}
      delayLongPress={seuilAppuiLongCompense(delayLongPress, delay)}
      onPress={onPress && ((event) => (takePress(event?.currentTarget, countsTaps) ? onPress(event) : undefined))}
    />
  );
}
