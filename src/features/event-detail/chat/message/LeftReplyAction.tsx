import { memo } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { arrowLook, LARGEUR_ACTION } from '#/features/chat/swipe/balayageDeListe';
import { Icon } from '#/ui/icon/Icon';

interface LeftReplyActionProps {
  /** How much of it is uncovered, from 0 to 1. */
  progress: SharedValue<number>;
  mutedColor: string;
}

/** The arrow behind a message that is dragged to be answered. */
export const LeftReplyAction = memo(function LeftReplyAction({ progress, mutedColor }: LeftReplyActionProps) {
  const style = useAnimatedStyle(() => {
    const { opacity, scale } = arrowLook(progress.get());
    return { opacity, transform: [{ scale }] };
  });
  return (
    <Animated.View aria-hidden style={[styles.action, style]}>
      <Icon color={mutedColor} name="arrow-undo" size={20} />
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  action: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    width: LARGEUR_ACTION,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
