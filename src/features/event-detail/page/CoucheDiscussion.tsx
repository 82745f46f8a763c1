import { Activity, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { slots } from './slots';

interface CoucheDiscussionProps {
  eventId: string;
  visible: boolean;
  /** Where it begins, below the tabs. */
  haut: number;
}

/** The chat over the page. Once opened it stays as it was left, and rests while another tab is shown. */
export function CoucheDiscussion({ eventId, visible, haut }: CoucheDiscussionProps) {
  const { page } = useRefonteV2();
  const [ouverte, ouvrir] = useState(visible);
  if (visible && !ouverte) ouvrir(true);
  const opacite = useSharedValue(visible ? 1 : 0);
  useEffect(() => {
    opacite.set(visible ? withTiming(1, { duration: motion.duration.fast }) : 0);
  }, [opacite, visible]);
  const style = useAnimatedStyle(() => ({ opacity: opacite.get() }));

  const { ChatTab } = slots;
  if (!ChatTab || !ouverte) return null;
  return (
    <Animated.View
      style={[styles.couche, { top: haut, backgroundColor: page }, !visible && styles.cachee, style]}
      testID="event-detail-discussion"
    >
      <Activity mode={visible ? 'visible' : 'hidden'}>
        <ChatTab eventId={eventId} keyboardOffset={haut} />
      </Activity>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  couche: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  cachee: { display: 'none' },
});
