import { LinearGradient } from 'expo-linear-gradient';
import { memo, useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import Animated, {
  cancelAnimation,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import type { Palette } from '#/design/palette/palette';
import { useTheme } from '#/design/theme/useTheme';
import { fontFamily } from '#/design/tokens/fonts';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { tierOfLevel } from './levelRules';

interface LevelBadgeProps {
  level: number;
  /** In place of the level and its tier. */
  title?: string;
  size?: 'medium' | 'small';
}

const HALF_SHIMMER = { duration: 2000, reduceMotion: ReduceMotion.Never };

function getTier(level: number, tiers: Palette['tiers']) {
  const { cle, roles, animated } = tierOfLevel(level);
  return { cle, colors: [tiers[roles[0]], tiers[roles[1]]] as const, animated };
}

export const LevelBadge = memo(function LevelBadge({ level, title, size = 'medium' }: LevelBadgeProps) {
  const { t } = useTranslation();
  const palette = useTheme().colors;
  const { cle, colors, animated } = getTier(level, palette.tiers);
  const shimmer = useSharedValue(0);
  useEffect(() => {
    if (!animated) return;
    const thereAndBack = withSequence(ReduceMotion.Never, withTiming(1, HALF_SHIMMER), withTiming(0, HALF_SHIMMER));
    shimmer.set(withRepeat(thereAndBack, -1, false, undefined, ReduceMotion.Never));
    return () => cancelAnimation(shimmer);
  }, [animated, shimmer]);
  const glow = useAnimatedStyle(() => ({ opacity: animated ? 0.6 + 0.4 * shimmer.get() : 1 }));
  const isSmall = size === 'small';
  return (
    <Animated.View style={[styles.pill, styles[size], glow]}>
      <LinearGradient colors={colors} end={{ x: 1, y: 1 }} start={{ x: 0, y: 0 }} style={StyleSheet.absoluteFill} />
      <TexteV2
        couleur={palette.role.onAccentFill}
        maxFontSizeMultiplier={isSmall ? 1 : undefined}
        style={isSmall ? styles.number : styles.label}
        typo="petitGras"
      >
        {isSmall ? level : title || t('xp.levelBadge', { level, tier: t(cle) })}
      </TexteV2>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  pill: { alignItems: 'center', justifyContent: 'center', borderRadius: RAYONS_V2.rond, overflow: 'hidden' },
  small: { width: 24, height: 24, alignSelf: 'center' },
  medium: { alignSelf: 'flex-start', paddingHorizontal: ESPACES_V2.m, paddingVertical: ESPACES_V2.xs },
  number: { fontFamily: fontFamily.bold, fontSize: 10 },
  label: { fontSize: 10.5 },
});
