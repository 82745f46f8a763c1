import type { ComponentProps } from 'react';
import { TouchableOpacity as PlatformTouchable } from 'react-native';
import { motion } from '#/design/motion/motion';
import { seuilAppuiLongCompense } from './longPressDelay';

/** The platform's dimming touchable, which a finger that starts to scroll doesn't light up. */
export function TouchableOpacity({
  delayPressIn = motion.appui.retourDiffere,
  delayLongPress,
  ...props
}: ComponentProps<typeof PlatformTouchable>) {
  return (
    <PlatformTouchable
      {...props}
      delayLongPress={seuilAppuiLongCompense(delayLongPress, delayPressIn)}
      delayPressIn={delayPressIn}
    />
  );
}
