import { type ReactNode, useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { useColors } from '#/design/theme/useTheme';
import type { DeliveryStatus as Delivery } from '#/features/chat/thread/model/chatListItem';
import { Icon } from '#/ui/icon/Icon';
import { useConversationV2 } from './ConversationV2';

interface MarkProps {
  status: Delivery;
  encre?: string;
  /** Of the failure sign, in the redesigned look. */
  encreEchec?: string;
}

const SANS_ENCRE = { attente: 'rgba(255, 255, 255, 0.55)', coches: 'rgba(255, 255, 255, 0.75)' };

function useInk({ status, encre, encreEchec }: MarkProps) {
  const v2 = useConversationV2();
  const p = useRefonteV2();
  const colors = useColors();
  if (status === 'failed') return v2 ? (encreEchec ?? p.erreur) : colors.status.error;
  if (status === 'read') return v2 ? (encre ?? p.texte) : colors.role.matchingText;
  return encre ?? (status === 'sending' ? SANS_ENCRE.attente : SANS_ENCRE.coches);
}

function StaticDeliveryStatus(props: MarkProps) {
  const { t } = useTranslation();
  const ink = useInk(props);
  const { status } = props;
  const label = t(`chat.delivery.${status}`);
  if (status === 'sending') {
    return <ActivityIndicator accessibilityLabel={label} color={ink} size={10} style={styles.marks} />;
  }
  const isFailed = status === 'failed';
  return (
    <View accessibilityLabel={label} accessibilityRole="image" style={styles.marks} testID={`accuse-${status}`}>
      <Icon color={ink} name={isFailed ? 'alert-circle' : 'checkmark'} size={13} weight={isFailed ? 'fill' : 'bold'} />
      {status === 'delivered' || status === 'read' ? (
        <Icon color={ink} name="checkmark" size={13} style={styles.second} weight="bold" />
      ) : null}
    </View>
  );
}

function FadesIn({ children }: { children: ReactNode }) {
  const opacity = useSharedValue(0);
  useEffect(() => opacity.set(withTiming(1, { duration: motion.duration.fast })), [opacity]);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return <Animated.View style={fade}>{children}</Animated.View>;
}

function AnimatedDeliveryStatus(props: MarkProps) {
  const reduit = useMouvementReduit();
  const { status } = props;
  const marks = <StaticDeliveryStatus {...props} />;
  return reduit || status === 'sending' || status === 'failed' ? marks : <FadesIn key={status}>{marks}</FadesIn>;
}

/** Where one of the member's messages stands. `animated` fades the checks in at each change. */
export const DeliveryStatus = ({ animated = false, ...props }: MarkProps & { animated?: boolean }) =>
  animated ? <AnimatedDeliveryStatus {...props} /> : <StaticDeliveryStatus {...props} />;

const styles = StyleSheet.create({
  marks: { flexDirection: 'row', alignItems: 'center', marginLeft: 3 },
  second: { marginLeft: -7 },
});
