import type { ComponentProps } from 'react';
import { TouchableOpacity as PlatformTouchable } from 'react-native';
import { motion } from '#/design/motion/motion';
import { seuilAppuiLongCompense } from './longPressDelay';
import { takePress } from './tapRun';

interface Props extends ComponentProps<typeof PlatformTouchable> {
  /** Each tap of a quick run is a press of its own, as on a key. */
  countsTaps?: boolean;
}

/** The platform's dimming touchable, which a finger that starts to scroll doesn't light up. */
export function TouchableOpacity({
  delayPressIn = motion.appui.retourDiffere,
  delayLongPress,
  countsTaps = false,
  onPress,
  ...props
}: Props) {
  return (
    <PlatformTouchable
      {...props}
      delayLongPress={seuilAppuiLongCompense(delayLongPress, delayPressIn)}
      delayPressIn={delayPressIn}
      onPress={onPress && ((event) => (takePress(event?.currentTarget, countsTaps) ? onPress(event) : undefined))}
    />
  );
}
