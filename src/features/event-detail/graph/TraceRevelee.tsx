/*
 * Reveals the followed line from left to right by sliding two nested views in opposite directions,
 * both driven by one progression. Children are drawn in the same SVG, so they stay hidden until
 * the window reaches them.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { COURBE_REMPLISSAGE_BULLE, useProgressionNative, VueAuPiloteNatif } from '#/design/motion/clocks';
import { HAUTEUR_CADRE } from './geometry';

interface TraceReveleeProps {
  d: string;
  largeur: number;
  trait: string;
  /** What the line ends in: it appears when the line has come that far. */
  children?: ReactNode;
}

/** The followed line. A window opens over it from the left: the line itself never moves. */
export function TraceRevelee({ d, largeur, trait, children }: TraceReveleeProps) {
  const progression = useProgressionNative(250, 1000, COURBE_REMPLISSAGE_BULLE);
  // The two shifts must cancel out at each step. Halfway through a width of 300, the window is at
  // -150 and its content at +150: the left half shows, and the line stands still.
  const recul = progression.interpolate({ inputRange: [0, 1], outputRange: [-largeur, 0] });
  const avance = progression.interpolate({ inputRange: [0, 1], outputRange: [largeur, 0] });
  return (
    <VueAuPiloteNatif style={[styles.fenetre, { width: largeur, transform: [{ translateX: recul }] }]}>
      <VueAuPiloteNatif style={{ width: largeur, height: HAUTEUR_CADRE, transform: [{ translateX: avance }] }}>
        <Svg height={HAUTEUR_CADRE} width={largeur}>
          <Path
            d={d}
            fill="none"
            stroke={trait}
            strokeLinecap="round"
            strokeLinejoin="round"
            strokeWidth={2.4}
            testID="courbe-suivie"
          />
          {children}
        </Svg>
      </VueAuPiloteNatif>
    </VueAuPiloteNatif>
  );
}

/**
 * Hiding the overflow is what makes the window; without it the whole line would show from the
 * start.
 */
const styles = StyleSheet.create({
  fenetre: { position: 'absolute', top: 0, left: 0, height: HAUTEUR_CADRE, overflow: 'hidden', pointerEvents: 'none' },
});
