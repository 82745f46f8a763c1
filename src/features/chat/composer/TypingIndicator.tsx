import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { useColors } from '#/design/theme/useTheme';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { useConversationV2 } from '#/features/chat/bubbles/ConversationV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { usePulse } from './usePulse';

const DELAYS = [0, 180, 360];

function AnimatedDot({ delay, couleur, taille }: { delay: number; couleur: string; taille: number }) {
  const pulse = usePulse({ from: 0.3, to: 1, duration: 400, delay });
  const swell = useAnimatedStyle(() => ({ opacity: pulse.get(), transform: [{ scale: 0.8 + 0.4 * pulse.get() }] }));
  const dot = { width: taille, height: taille, borderRadius: taille / 2, backgroundColor: couleur };
  return <Animated.View style={[dot, swell]} />;
}

/** Three dots and who is writing: a name, or a whole sentence where several may be. */
export const TypingIndicator = memo(function TypingIndicator(props: { username: string } | { sentence: string }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { brand, text } = useColors();
  const { pill, dot, size, ink, testID } = useConversationV2()
    ? {
        pill: p.bulleSienne,
        dot: p.texteTertiaire,
        size: ESPACES_V2.s,
        ink: p.texteSecondaire,
        testID: 'chat-saisie-en-cours',
      }
    : { pill: brand.elevated, dot: text.tertiary, size: 5, ink: text.tertiary, testID: undefined };
  return (
    <View accessibilityLiveRegion="polite" style={styles.row} testID={testID}>
      <View style={[styles.pill, { backgroundColor: pill }]}>
        {DELAYS.map((delay) => (
          <AnimatedDot couleur={dot} delay={delay} key={delay} taille={size} />
        ))}
      </View>
      <TexteV2 couleur={ink} numberOfLines={1} style={styles.sentence} typo="meta">
        {'sentence' in props ? props.sentence : t('chat.typing', { username: props.username })}
      </TexteV2>
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
    paddingHorizontal: MESURES_V2.marge,
    paddingVertical: ESPACES_V2.xs,
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.xs,
    height: 26,
    paddingHorizontal: ESPACES_V2.ml,
    borderRadius: RAYONS_V2.rond,
  },
  sentence: { flexShrink: 1 },
});
