import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { instantDe } from '#/core/format/dates';
import { useColors } from '#/design/theme/useTheme';
import { Text } from '#/ui/text/Text';
import { formatRemaining } from './formatRemaining';
import { useTick } from './ticker';

function Ticking({ end, color }: { end: number; color?: string }) {
  const { t } = useTranslation();
  const { text } = useColors();
  const left = formatRemaining(end - useTick('fast'), (count) => t('eventDetail.closesDays', { count }));
  if (!left) return null;
  return (
    <Text color={color ?? text.muted} style={styles.figures} variant="caption">
      {left}
    </Text>
  );
}

/** The time left until `closesAt`. Without one, no clock runs for it. */
export const Countdown = memo(function Countdown({ closesAt, color }: { closesAt?: string | null; color?: string }) {
  const end = instantDe(closesAt);
  return end === null ? null : <Ticking color={color} end={end} />;
});

const styles = StyleSheet.create({ figures: { fontVariant: ['tabular-nums'] } });
