import { memo, type ReactNode } from 'react';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, {
  makeMutable,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { modaleOuverte } from '#/core/bannerBus';
import { motion } from '#/design/motion/motion';
import { avancement, DEPART_BALAYAGE, decalageDuDoigt, repondAuLacher } from '#/features/chat/swipe/balayageDeListe';
import type { EventChatMessage } from '#/features/event-detail/chat/data/eventChatMessage';
import { LeftReplyAction } from './LeftReplyAction';

interface SwipeableMessageProps {
  children: ReactNode;
  message: EventChatMessage;
  onSwipeReply: (message: EventChatMessage) => void;
  enabled?: boolean;
  mutedColor?: string;
}

const glisse = makeMutable(false);

/** Whether a message is being dragged. To a browser, a finger that pauses on its way is a long press, too. */
export const unMessageGlisse = () => glisse.get();

/** A message that is dragged to the right to be answered. */
export const SwipeableMessage = memo(function SwipeableMessage({ enabled = true, ...props }: SwipeableMessageProps) {
  return enabled ? <Glissable {...props} /> : props.children;
});

/** No drag to the left ever begins. */
const JAMAIS = -10_000;
/** A finger that goes up or down scrolls. */
const VERTICAL = [-12, 12] as const;

function Glissable({
  children,
  message,
  onSwipeReply,
  mutedColor = '#A0B0C4',
}: Omit<SwipeableMessageProps, 'enabled'>) {
  const decalage = useSharedValue(0);
  const progres = useDerivedValue(() => avancement(decalage.get()));
  const repondre = () => {
    // A long press has opened its menu before the finger went on.
    if (!modaleOuverte.read()) onSwipeReply(message);
  };
  const geste = usePanGesture({
    // @ts-expect-error Only the detector declares it, but loses it in browsers at the next drawing.
    touchAction: 'pan-y',
    testID: 'chat-balayage',
    activeOffsetX: [JAMAIS, DEPART_BALAYAGE],
    failOffsetY: [...VERTICAL],
    onActivate: () => {
      'worklet';
      glisse.set(true);
    },
    onUpdate: ({ translationX }) => {
      'worklet';
      decalage.set(decalageDuDoigt(translationX));
    },
    onDeactivate: ({ translationX, velocityX, canceled }) => {
      'worklet';
      glisse.set(false);
      if (!canceled && repondAuLacher(translationX, velocityX)) scheduleOnRN(repondre);
      decalage.set(withSpring(0, motion.spring.balayage));
    },
  });
  const style = useAnimatedStyle(() => ({ transform: [{ translateX: decalage.get() }] }));
  return (
    <GestureDetector gesture={geste} touchAction="pan-y">
      <Animated.View>
        <LeftReplyAction mutedColor={mutedColor} progress={progres} />
        <Animated.View style={style}>{children}</Animated.View>
      </Animated.View>
    </GestureDetector>
  );
}
