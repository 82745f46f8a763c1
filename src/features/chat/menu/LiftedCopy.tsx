import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import type { MenuValues } from './menuTimeline';
import type { MesuresDeBulle } from './menuTypes';

export interface CopyGround {
  couleur: string;
  rayon: number;
}

interface LiftedCopyProps {
  mesures: MesuresDeBulle;
  ground: CopyGround | null | undefined;
  values: MenuValues;
  shown: boolean;
  testID: string;
  children: ReactNode;
}

/** Stands in for the pressed row, over the veil. */
export function LiftedCopy({ mesures: { rangee, cible }, ground, values, shown, testID, children }: LiftedCopyProps) {
  const { soulevement, agrandi, echelleCible } = values;
  const lift = useAnimatedStyle(() => ({
    transform: [{ translateY: soulevement.get() }, { scale: 1 + agrandi.get() * (echelleCible.get() - 1) }],
  }));
  const groundPresence = useAnimatedStyle(() => ({ opacity: Math.min(1, Math.max(0, agrandi.get())) }));
  const target = { left: cible.x - rangee.x, top: cible.y - rangee.y, width: cible.largeur, height: cible.hauteur };
  const frame = {
    left: rangee.x,
    top: rangee.y,
    width: rangee.largeur,
    opacity: shown ? 1 : 0,
    transformOrigin: [target.left + target.width / 2, target.top + target.height / 2, 0],
  };
  return (
    <Animated.View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[styles.copy, frame, lift]}
      testID={testID}
    >
      {ground ? (
        <Animated.View
          style={[
            styles.ground,
            target,
            { backgroundColor: ground.couleur, borderRadius: ground.rayon },
            groundPresence,
          ]}
        />
      ) : null}
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  copy: { position: 'absolute', pointerEvents: 'none' },
  ground: { position: 'absolute', borderCurve: 'continuous' },
});
