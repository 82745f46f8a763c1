import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { borderRadius, spacing } from '#/design/tokens/spacing';
import { usePulse } from './usePulse';

const ROWS = [
  { own: false, width: 200, lines: 2, avatar: false, name: true },
  { own: false, width: 260, lines: 3, avatar: true, name: false },
  { own: true, width: 140, lines: 1, avatar: false, name: false },
  { own: true, width: 220, lines: 2, avatar: false, name: false },
  { own: false, width: 180, lines: 2, avatar: true, name: true },
  { own: true, width: 160, lines: 1, avatar: false, name: false },
];

function Row({ own, width, lines, avatar, name }: (typeof ROWS)[number]) {
  const p = useRefonteV2();
  const bar = { backgroundColor: p.piste };
  const bubble = { width, minHeight: 20 + 16 * lines, backgroundColor: own ? p.selectionRemplie : p.secondaire };
  return (
    <View style={[styles.row, own && styles.ownRow]}>
      {own ? null : <View style={[styles.avatar, avatar && { backgroundColor: p.secondaire }]} />}
      <View>
        {name ? <View style={[styles.name, bar]} /> : null}
        <View style={[styles.bubble, bubble, own ? styles.ownTail : styles.tail]}>
          {lines > 2 ? <View style={[styles.line, bar]} /> : null}
          {lines > 1 ? <View style={[styles.line, bar]} /> : null}
          <View style={[styles.line, styles.lastLine, bar]} />
        </View>
      </View>
    </View>
  );
}

/** Stands in for a chat's first messages. */
export const ChatSkeleton = memo(function ChatSkeleton() {
  const { t } = useTranslation();
  const pulse = usePulse({ from: 0.5, to: 1, duration: 900 });
  const breath = useAnimatedStyle(() => ({ opacity: pulse.get() }));
  return (
    <Animated.View
      accessibilityLabel={t('common.loading')}
      accessibilityRole="progressbar"
      accessible
      style={[styles.skeleton, breath]}
      testID="chat-squelette"
    >
      {ROWS.map((row) => (
        <Row {...row} key={row.width} />
      ))}
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  skeleton: { flex: 1, gap: spacing.sm, padding: spacing.base, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.sm },
  ownRow: { justifyContent: 'flex-end' },
  avatar: { width: 32, height: 32, borderRadius: 16 },
  name: { width: 80, height: 11, marginBottom: 4, marginLeft: 4, borderRadius: borderRadius.sm },
  bubble: { gap: spacing.sm, padding: spacing.md, borderRadius: borderRadius.lg, borderCurve: 'continuous' },
  tail: { borderBottomLeftRadius: 4 },
  ownTail: { borderBottomRightRadius: 4 },
  line: { height: 10, borderRadius: borderRadius.sm },
  lastLine: { width: '60%' },
});
