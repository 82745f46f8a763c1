/*
 * Draws the still backdrop in two passes over the same traces, first the lines and then their end
 * dots, so that no line runs over a dot. A trace without its own ink turns grey, fainter and with
 * a smaller dot.
 */
import { StyleSheet } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { arrondi, BAS_DU_TRACE, HAUT_DU_TRACE, HAUTEUR_CADRE } from './geometry';

interface AutreTrace {
  /**
   * Serves as the React key in both passes, so it must be unique among the traces.
   */
  code: string;
  d: string;
  y: number;
  encre: string | null;
}

interface FondProps {
  traces: readonly AutreTrace[];
  plot: number;
  largeur: number;
}

/**
 * Height 70, halfway up whatever scale is in use: 50% on a scale of 30 to 70, but 20% on one of 0
 * to 40.
 */
const MILIEU = (HAUT_DU_TRACE + BAS_DU_TRACE) / 2;

/** What lies behind the followed line: the middle of the scale, and the lines of the other outcomes. */
export function Fond({ traces, plot, largeur }: FondProps) {
  const p = useRefonteV2();
  return (
    <Svg height={HAUTEUR_CADRE} style={styles.fond} width={largeur}>
      <Path d={`M0,${MILIEU} H${arrondi(plot)}`} stroke={p.filet} strokeWidth={1} />
      {traces.map(({ code, d, encre }) => (
        <Path
          d={d}
          fill="none"
          key={code}
          stroke={encre ?? p.texteTertiaire}
          strokeLinecap="round"
          strokeLinejoin="round"
          strokeOpacity={encre ? 0.6 : 0.4}
          strokeWidth={1.5}
        />
      ))}
      {traces.map(({ code, y, encre }) => (
        <Circle cx={plot} cy={y} fill={encre ?? p.texteTertiaire} key={code} r={encre ? 3 : 2.5} />
      ))}
    </Svg>
  );
}

const styles = StyleSheet.create({ fond: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' } });
