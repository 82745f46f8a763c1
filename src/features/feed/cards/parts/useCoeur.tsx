import { type ReactNode, useEffect, useState } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { REACTION_COEUR } from '#/core/messages/reactionSets';
import { motion } from '#/design/motion/motion';
import { mouvementReduit } from '#/design/motion/useMouvementReduit';
import { playLikeSound } from '#/ui/sounds/interfaceSounds';

interface Battement {
  elan: number;
}

function Eclat({ battement, onFin, children }: { battement: Battement; onFin: () => void; children: ReactNode }) {
  const upvoteScale = useSharedValue(1);
  useEffect(() => {
    const ressort = withSpring(1, { ...motion.spring.eclat, velocity: battement.elan }, (finished) => {
      'worklet';
      if (finished) scheduleOnRN(onFin);
    });
    // On its own, a spring that starts on its target counts as over, whatever its speed.
    upvoteScale.set(withDelay(0, ressort));
  }, [battement, onFin, upvoteScale]);
  const style = useAnimatedStyle(() => ({ transform: [{ scale: upvoteScale.get() }] }));
  return <Animated.View style={style}>{children}</Animated.View>;
}

/** A press on the heart: it swells and sounds. Its animated value lives only while it moves. */
export function useCoeur(rempli: boolean, onReact?: (emoji: string) => void) {
  const [battement, battre] = useState<Battement | null>(null);
  const [reposer] = useState(() => () => battre(null));
  const { aime, retire } = motion.elan.coeur;
  return {
    presser: () => {
      if (!mouvementReduit()) battre({ elan: rempli ? retire : aime });
      if (!rempli) playLikeSound();
      onReact?.(REACTION_COEUR);
    },
    animer: (icone: ReactNode) =>
      battement ? (
        <Eclat battement={battement} onFin={reposer}>
          {icone}
        </Eclat>
      ) : (
        icone
      ),
  };
}
