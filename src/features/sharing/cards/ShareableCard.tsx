import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { obsidienneDark } from '#/design/palette/obsidian';
import { borderRadius, spacing } from '#/design/tokens/spacing';
import { GradientFill } from '#/ui/images/GradientFill';
import { Text } from '#/ui/text/Text';
import { type Capturable, CapturedCard } from './CapturedCard';
import { letters } from './cardLetters';

const { canvas, surface, text } = obsidienneDark;

interface ShareableCardProps extends Capturable {
  gradient?: readonly string[];
  children: ReactNode;
}

/** The frame of a shared achievement or rank: the brand above, the invitation below. */
export function ShareableCard({ gradient = [canvas, surface], children, ref }: ShareableCardProps) {
  const { t } = useTranslation();
  return (
    <CapturedCard ref={ref} style={styles.card} testID="carte-partagee">
      <GradientFill colors={gradient} diagonal />
      <View style={styles.inside}>
        <Text align="center" color={text.primary} style={styles.wordmark}>
          {'Zebrolan'}
        </Text>
        <View style={styles.content}>{children}</View>
        <Text align="center" color={text.tertiary} style={styles.footer}>
          {t('share.joinFooter')}
        </Text>
      </View>
    </CapturedCard>
  );
}

const styles = StyleSheet.create({
  card: {
    width: 350,
    borderRadius: borderRadius.xl,
    borderCurve: 'continuous',
    overflow: 'hidden',
    backgroundColor: canvas,
  },
  inside: { gap: spacing.base, padding: spacing.lg },
  wordmark: { ...letters('bold', 23), lineHeight: 28.5 },
  content: { minHeight: 200, alignItems: 'center', justifyContent: 'center', gap: spacing.sm },
  footer: letters('regular', 11.5),
});
