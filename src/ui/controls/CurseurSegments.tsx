import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { contour } from '#/design/tokens/surfaceStyles';
import { decalageDuCurseur, type GeometrieCurseur } from './geometrieCurseur';

interface CurseurSegmentsProps {
  progression: SharedValue<number>;
  geometrie: GeometrieCurseur;
  /** Index of the last segment. */
  dernier: number;
  couleur: string;
  cerne?: string | undefined;
  rayon: number;
  testID: string;
}

/** Slides under the segments, drawn on the UI thread alone. */
export function CurseurSegments({
  progression,
  geometrie: { gauche, haut, largeur, pas },
  dernier,
  couleur,
  cerne,
  rayon,
  testID,
}: CurseurSegmentsProps) {
  const reduit = useMouvementReduit();
  const glissement = useAnimatedStyle(() => ({
    transform: [{ translateX: decalageDuCurseur(progression.get(), dernier, pas, reduit) }],
  }));
  return (
    <Animated.View
      style={[
        styles.curseur,
        {
          left: gauche,
          top: haut,
          bottom: haut,
          width: largeur,
          borderRadius: rayon,
          backgroundColor: couleur,
        },
        cerne !== undefined && contour(cerne),
        glissement,
      ]}
      testID={testID}
    />
  );
}

const styles = StyleSheet.create({
  curseur: { position: 'absolute', borderCurve: 'continuous', pointerEvents: 'none' },
});
