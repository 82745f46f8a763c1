import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Polygon, Stop } from 'react-native-svg';
import { fontFamily } from '#/design/tokens/fonts';
import { OBSIDIENNE } from '#/design/tokens/surfaceColors';
import { TexteV2 } from '#/ui/text/TexteV2';
import { PLAFOND_ECHELLE } from '#/ui/text/textScale';
import { DEEP_GOLD, OR_VIF } from './gold';
import { hexagon } from './hexagon';

interface EmblemeNiveauProps {
  niveau: number;
  largeur?: number;
  /** What a screen reader says; without it the emblem is only a decoration. */
  libelle?: string;
}

const HEIGHT_RATIO = 35 / 32;

function measuresFor(width: number) {
  if (width >= 60) return { ring: 4, size: 26 };
  return width >= 40 ? { ring: 4, size: 17 } : { ring: 3, size: 13 };
}

/** The level in a gold hexagon, the same in every theme. */
export function EmblemeNiveau({ niveau, largeur: width = 64, libelle }: EmblemeNiveauProps) {
  const gradient = `eo${useId().replaceAll(':', '')}`;
  const height = Math.round(width * HEIGHT_RATIO);
  const { ring, size } = measuresFor(width);
  const hexagone = (inset: number) => hexagon(inset, inset, width - 2 * inset, height - 2 * inset);
  return (
    <View
      {...(libelle
        ? { accessible: true, accessibilityRole: 'image', accessibilityLabel: libelle }
        : { 'aria-hidden': true })}
      style={[styles.emblem, { width, height }]}
    >
      <Svg height={height} style={styles.drawing} width={width}>
        <Defs>
          <LinearGradient id={gradient} x1={0.3} x2={0.7} y1={0} y2={1}>
            <Stop offset={0} stopColor={OR_VIF} />
            <Stop offset={0.55} stopColor={OR_VIF} stopOpacity={0.92} />
            <Stop offset={1} stopColor={DEEP_GOLD} />
          </LinearGradient>
        </Defs>
        <Polygon fill={`url(#${gradient})`} points={hexagone(0)} />
        <Polygon fill={OBSIDIENNE.socle} points={hexagone(ring)} />
        <Polygon fill={OR_VIF} fillOpacity={0.1} points={hexagone(ring)} />
      </Svg>
      <TexteV2
        couleur={OR_VIF}
        maxFontSizeMultiplier={PLAFOND_ECHELLE.amount}
        numberOfLines={1}
        style={[styles.number, { fontSize: size, lineHeight: Math.round(size * 1.2), letterSpacing: -0.02 * size }]}
        typo="montantFort"
      >
        {niveau}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  emblem: { alignItems: 'center', justifyContent: 'center' },
  drawing: { position: 'absolute', top: 0, left: 0 },
  // A browser draws what is placed absolutely over what is not.
  number: { position: 'relative', fontFamily: fontFamily.bold },
});
