import { useCallback, useEffect, useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Dimensions, StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { accelerationQuadratique, decelerationQuadratique, lineaire } from '#/design/motion/curves';
import { sepColor, sepWidth } from '#/design/palette/separators';
import { fontFamily } from '#/design/tokens/fonts';
import { useTimer } from '#/features/ceremonies/useTimer';
import { PictureText } from '#/features/sharing/frame/PictureText';

const { width: WIDTH, height: HEIGHT } = Dimensions.get('window');
const MARGIN_MS = 200;
const GOLD = { edge: '#F59E0B', rim: '#D97706', face: '#FFD700', ink: '#92400E' };

const createCoins = (amount: number) =>
  Array.from({ length: amount }, (_, index) => ({
    id: `coin-${index}`,
    x: Math.random() * (WIDTH - 40),
    delay: Math.random() * 300,
    size: 24 + Math.random() * 16,
    flipSpeed: 2 + Math.random() * 3,
  }));

type Coin = ReturnType<typeof createCoins>[number];

const disc = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });

function FallingCoin({ coin, duration, initial }: { coin: Coin; duration: number; initial: string }) {
  const { x, delay, size, flipSpeed } = coin;
  const fall = useSharedValue(0);
  const flipPhase = useSharedValue(0);
  useEffect(() => {
    const time = duration - delay;
    const withBounce = withSequence(
      withTiming(1, { duration: 0.85 * time, easing: accelerationQuadratique }),
      withTiming(0.92, { duration: 0.07 * time, easing: decelerationQuadratique }),
      withTiming(1, { duration: 0.08 * time, easing: accelerationQuadratique }),
    );
    fall.set(withDelay(delay, withBounce));
    flipPhase.set(withDelay(delay, withTiming(flipSpeed, { duration: time, easing: lineaire })));
  }, [delay, duration, fall, flipPhase, flipSpeed]);
  const style = useAnimatedStyle(() => ({
    opacity: fall.get() < 0.01 ? 0 : 1,
    transform: [
      { translateX: x },
      { translateY: -size + (HEIGHT + size) * fall.get() },
      { scaleX: Math.cos(2 * Math.PI * flipPhase.get()) },
    ],
  }));
  return (
    <Animated.View style={[styles.coin, disc(size), style]}>
      <View style={[styles.face, disc(0.65 * size)]}>
        <PictureText style={[styles.initial, { fontSize: 0.35 * size }]}>{initial}</PictureText>
      </View>
    </Animated.View>
  );
}

interface Props {
  /** How many coins. */
  amount?: number;
  duration?: number;
  /** Another function starts the wait for the end over. */
  onComplete?: () => void;
}

export function CoinRain({ amount = 15, duration = 2500, onComplete }: Props) {
  const { t } = useTranslation();
  const coins = useMemo(() => createCoins(amount), [amount]);
  const [isOver, setIsOver] = useState(false);
  const end = useCallback(() => {
    setIsOver(true);
    onComplete?.();
  }, [onComplete]);
  useTimer(isOver ? undefined : end, duration + MARGIN_MS);
  if (isOver) return null;
  return (
    <View aria-hidden style={styles.rain} testID="pluie-de-pieces">
      {coins.map((coin) => (
        <FallingCoin coin={coin} duration={duration} initial={t('currency.zuv').charAt(0)} key={coin.id} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  rain: { ...StyleSheet.absoluteFill, zIndex: 10001, overflow: 'hidden', pointerEvents: 'none' },
  coin: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: GOLD.edge,
    borderWidth: sepWidth(2),
    borderColor: sepColor(GOLD.rim),
  },
  face: { alignItems: 'center', justifyContent: 'center', backgroundColor: GOLD.face },
  initial: { fontFamily: fontFamily.bold, color: GOLD.ink },
});
