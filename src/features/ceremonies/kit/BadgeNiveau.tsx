import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Polygon, Stop } from 'react-native-svg';
import { fontFamily } from '#/design/tokens/fonts';
import { hexagon } from '#/features/progression/kit/hexagon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { gold } from './gold';

const [WIDTH, HEIGHT, RIM] = [96, 104, 6];
const DIAGONAL = { x1: 0.33, y1: 0.03, x2: 0.67, y2: 0.97 };
const LIGHT_GOLD = gold(0.87, 0.64, 1);

/** Its caller says the level in words. */
export function BadgeNiveau({ niveau }: { niveau: number }) {
  const id = useId().replaceAll(':', '');
  const digits = String(niveau);
  // Worked out, since a browser doesn't shrink a text to fit.
  const fontSize = Math.min(40, 112 / digits.length);
  return (
    <View aria-hidden style={styles.badge}>
      <Svg height={HEIGHT} style={StyleSheet.absoluteFill} width={WIDTH}>
        <Defs>
          <LinearGradient id={`o${id}`} {...DIAGONAL}>
            <Stop offset={0} stopColor={LIGHT_GOLD} />
            <Stop offset={0.55} stopColor={gold(0.76, 0.48, -4)} />
            <Stop offset={1} stopColor={gold(0.86, 0.33, -2.5)} />
          </LinearGradient>
          <LinearGradient id={`f${id}`} {...DIAGONAL}>
            <Stop offset={0} stopColor="#2A2110" />
            <Stop offset={1} stopColor="#141210" />
          </LinearGradient>
        </Defs>
        <Polygon fill={`url(#o${id})`} points={hexagon(0, 0, WIDTH, HEIGHT)} />
        <Polygon fill={`url(#f${id})`} points={hexagon(RIM, RIM, WIDTH - 2 * RIM, HEIGHT - 2 * RIM)} />
      </Svg>
      <TexteV2
        align="center"
        allowFontScaling={false}
        couleur={LIGHT_GOLD}
        numberOfLines={1}
        style={[styles.niveau, { fontSize }]}
        typo="montantHeros"
      >
        {digits}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { width: WIDTH, height: HEIGHT, justifyContent: 'center' },
  niveau: { marginHorizontal: 12, lineHeight: 46, fontFamily: fontFamily.bold, letterSpacing: -0.8 },
});
