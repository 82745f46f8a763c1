import { useEffect, useId } from 'react';
import Animated, { cancelAnimation, useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';
import Svg, { Circle, Defs, LinearGradient, Path, Stop, Text as SvgText } from 'react-native-svg';
import { formatCompact } from '#/core/format/amounts';
import { motion } from '#/design/motion/motion';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { useTheme } from '#/design/theme/useTheme';
import { fontFamily } from '#/design/tokens/fonts';
import { CHART_HEIGHT, type Geometry } from './chartGeometry';

const AnimatedPath = Animated.createAnimatedComponent(Path);
const AnimatedCircle = Animated.createAnimatedComponent(Circle);
const LABELS_END = 30;
const DOT_FROM = 0.85;

/** Draws itself in with each new geometry. */
export function ChartDrawing({ geometry, width, color }: { geometry: Geometry; width: number; color: string }) {
  const { colors, isDark } = useTheme();
  const gradient = `balance${useId().replace(/\W/g, '')}`;
  const isReduced = useMouvementReduit();
  const progress = useSharedValue(isReduced ? 1 : 0);
  const { line, area, grid, length, coords } = geometry;
  const end = coords.at(-1);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another line starts the drawing again
  useEffect(() => {
    progress.set(isReduced ? 1 : 0);
    if (!isReduced) progress.set(withTiming(1, { duration: motion.duration.slow, easing: motion.easing.standard }));
    return () => cancelAnimation(progress);
  }, [line, isReduced, progress]);
  const drawn = useAnimatedProps(() => ({ strokeDashoffset: length * (1 - progress.get()) }));
  const filled = useAnimatedProps(() => ({ opacity: progress.get() }));
  const arrived = useAnimatedProps(() => ({ opacity: Math.max(0, (progress.get() - DOT_FROM) / (1 - DOT_FROM)) }));

  return (
    <Svg height={CHART_HEIGHT} width={width}>
      <Defs>
        <LinearGradient id={gradient} x1="0" x2="0" y1="0" y2="1">
          <Stop offset="0" stopColor={color} stopOpacity={0.18} />
          <Stop offset="1" stopColor={color} stopOpacity={0} />
        </LinearGradient>
      </Defs>
      {grid.map(({ value, y }) => (
        <SvgText
          fill={isDark ? colors.text.muted : colors.text.tertiary}
          fontFamily={fontFamily.medium}
          fontSize={10}
          key={value}
          textAnchor="end"
          x={LABELS_END}
          y={y + 3.5}
        >
          {formatCompact(value)}
        </SvgText>
      ))}
      <AnimatedPath animatedProps={filled} d={area} fill={`url(#${gradient})`} />
      <AnimatedPath
        animatedProps={drawn}
        d={line}
        fill="none"
        stroke={color}
        strokeDasharray={[length, length]}
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeWidth={2}
      />
      <AnimatedCircle animatedProps={arrived} cx={end?.x} cy={end?.y} fill={color} r={3.5} />
    </Svg>
  );
}
