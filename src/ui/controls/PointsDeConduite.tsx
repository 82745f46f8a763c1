import { StyleSheet } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';

interface PointsDeConduiteProps {
  couleur?: string;
  largeurMin?: number;
  /** Smaller and closer together. */
  fins?: boolean;
}

/** The dots that lead the eye from a label to its value. */
export function PointsDeConduite({ couleur, largeurMin = 0, fins = false }: PointsDeConduiteProps) {
  const { piste } = useRefonteV2();
  return (
    <Svg aria-hidden height={2} style={[styles.points, { minWidth: largeurMin }]} width="100%">
      <Line
        stroke={couleur ?? piste}
        strokeDasharray={fins ? '1 2.5' : '1.5 3'}
        strokeLinecap="round"
        strokeWidth={fins ? 1 : 1.5}
        x1={1}
        x2="100%"
        y1={1}
        y2={1}
      />
    </Svg>
  );
}

const styles = StyleSheet.create({
  // Spelled out: an SVG that has a width resets `flex`.
  points: { flexGrow: 1, flexBasis: 0, alignSelf: 'flex-end', marginBottom: 5 },
});
