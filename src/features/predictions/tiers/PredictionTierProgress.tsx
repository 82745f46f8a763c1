import { memo, useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { Easing, ReduceMotion, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { clamp01 } from '#/core/clamp01';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useColors } from '#/design/theme/useTheme';
import { fs } from '#/design/tokens/typeScale';
import type { PredictorTier } from '#/features/predictions/records';
import { nomDePalier } from '#/features/predictions/tierReading';
import { TexteV2 } from '#/ui/text/TexteV2';

interface Props {
  nextTier?: PredictorTier | null | undefined;
  progressRatio: number;
  showRawNumbers?: boolean;
  score?: number | undefined;
  style?: StyleProp<ViewStyle>;
}

const FILL_MS = 600;

export const PredictionTierProgress = memo(function PredictionTierProgress(props: Props) {
  const { nextTier, progressRatio, showRawNumbers = false, score, style } = props;
  const { t } = useTranslation();
  const { surfaces, role, text } = useColors();
  const ratio = clamp01(progressRatio);
  const filled = useSharedValue(0);
  useEffect(() => {
    const easing = Easing.out(Easing.cubic);
    filled.set(withTiming(ratio, { duration: FILL_MS, easing, reduceMotion: ReduceMotion.Never }));
  }, [filled, ratio]);
  const width = useAnimatedStyle(() => ({ width: `${filled.get() * 100}%` as const }));

  return (
    <View style={style}>
      <View style={[styles.bar, { backgroundColor: surfaces.subtle }]}>
        <Animated.View style={[styles.bar, { backgroundColor: role.accentFill }, width]} />
      </View>
      {showRawNumbers && nextTier && typeof score === 'number' ? (
        <View style={styles.figures}>
          <TexteV2 couleur={text.secondary} style={styles.figure} typo="petitGras">
            {t('predictions.tiers.scoreOf', {
              score: score.toLocaleString('fr-FR'),
              max: nextTier.minScore.toLocaleString('fr-FR'),
            })}
          </TexteV2>
          <TexteV2 align="right" couleur={text.tertiary} numberOfLines={1} style={styles.rest} typo="petit">
            {t('predictions.myLevel.untilNextTier', {
              count: Math.max(0, nextTier.minScore - score),
              tierName: nomDePalier(nextTier.name),
            })}
          </TexteV2>
        </View>
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  bar: { height: 8, borderRadius: radiusV2.bar, overflow: 'hidden' },
  figures: { flexDirection: 'row', alignItems: 'baseline', gap: 8, marginTop: 10 },
  figure: { fontSize: fs(11.5), fontVariant: ['tabular-nums'] },
  rest: { flex: 1, fontSize: fs(11.5) },
});
