import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { PartieEnVue } from '#/design/motion/useAuPremierPlan';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ChatTab } from '#/features/event-detail/chat/ChatTab';
import { useFondu } from './useFondu';

interface CoucheDiscussionProps {
  eventId: string;
  visible: boolean;
  /** Where it begins, below the tabs. */
  haut: number;
}

/** The chat over the page. Once opened it stays as it was left, and goes on listening while another tab is shown. */
export function CoucheDiscussion({ eventId, visible, haut }: CoucheDiscussionProps) {
  const { page } = useRefonteV2();
  const [ouverte, ouvrir] = useState(visible);
  if (visible && !ouverte) ouvrir(true);
  const style = useFondu(visible);

  if (!ouverte) return null;
  return (
    <Animated.View
      style={[styles.couche, { top: haut, backgroundColor: page }, !visible && styles.cachee, style]}
      testID="event-detail-discussion"
    >
      <PartieEnVue value={visible}>
        <ChatTab eventId={eventId} keyboardOffset={haut} />
      </PartieEnVue>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  couche: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  cachee: { display: 'none' },
});
