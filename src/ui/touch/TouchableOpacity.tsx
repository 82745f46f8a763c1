import type { ComponentProps } from 'react';
import { TouchableOpacity as PlatformTouchable } from 'react-native';
import { motion } from '#/design/motion/motion';
import { seuilAppuiLongCompense } from './longPressDelay';
import { isStraySecondTap } from './secondTap';

/** The platform's dimming touchable, which a finger that starts to scroll doesn't light up. */
export function TouchableOpacity({
  delayPressIn = motion.appui.retourDiffere,
  delayLongPress,
  onPress,
  ...props
}: ComponentProps<typeof PlatformTouchable>) {
  const { testID, accessibilityLabel } = props;
  return (
    <PlatformTouchable
      {...props}
      delayLongPress={seuilAppuiLongCompense(delayLongPress, delayPressIn)}
      delayPressIn={delayPressIn}
      onPress={onPress && ((event) => isStraySecondTap(event, `${testID} ${accessibilityLabel}`) || onPress(event))}
    />
  );
}
