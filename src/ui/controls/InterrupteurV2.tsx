import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolateColor,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2 } from '#/design/tokens/layout';
import { Touchable } from '#/ui/touch/Touchable';
import { complementDeCible } from './cible';
import { teinteCurseurInterrupteur } from './teinteCurseur';

export interface InterrupteurV2Props {
  actif: boolean;
  desactive?: boolean;
  /** A picture of the switch, for a row that takes the touch itself. */
  inerte?: boolean;
  onChange?: (actif: boolean) => void;
  libelle?: string;
}

const { largeur, hauteur, curseur, retrait } = COMPOSANTS_V2.interrupteur;
const COURSE = largeur - curseur - 2 * retrait;
const RESSORT = { ...motion.spring.pastille, reduceMotion: ReduceMotion.Never };

function Dessin({ actif, desactive }: { actif: boolean; desactive: boolean }) {
  const { piste, encre, texte, surEncre } = useRefonteV2();
  const reduit = useMouvementReduit();
  const cible = actif ? COURSE : 0;
  const x = useSharedValue(cible);

  useEffect(() => {
    x.set(reduit ? cible : withSpring(cible, RESSORT));
  }, [x, cible, reduit]);

  const teinte = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(x.get(), [0, COURSE], [piste, encre]),
  }));
  const rond = useAnimatedStyle(() => ({
    backgroundColor: teinteCurseurInterrupteur(x.get(), COURSE, texte, surEncre),
    transform: [{ translateX: x.get() }],
  }));

  return (
    <View style={[styles.piste, desactive && styles.eteint]}>
      <Animated.View style={[styles.teinte, teinte]} testID="interrupteur-teinte" />
      <Animated.View style={[styles.curseur, rond]} testID="interrupteur-curseur" />
    </View>
  );
}

/** On or off. It moves when its owner passes the new position, not when it is pressed. */
export function InterrupteurV2({ actif, desactive = false, inerte = false, onChange, libelle }: InterrupteurV2Props) {
  const dessin = <Dessin actif={actif} desactive={desactive} />;
  if (inerte) {
    return (
      <View aria-hidden testID="interrupteur-inerte">
        {dessin}
      </View>
    );
  }
  return (
    <Touchable
      accessibilityLabel={libelle}
      accessibilityRole="switch"
      accessibilityState={{ checked: actif, disabled: desactive }}
      disabled={desactive}
      hitSlop={MARGE}
      noScale
      onPress={() => onChange?.(!actif)}
    >
      {dessin}
    </Touchable>
  );
}

const complement = complementDeCible(hauteur);
const MARGE = { top: complement, bottom: complement, left: 4, right: 4 };

const styles = StyleSheet.create({
  piste: { width: largeur, height: hauteur, borderRadius: hauteur / 2, padding: retrait },
  eteint: { opacity: 0.5 },
  teinte: { ...StyleSheet.absoluteFill, borderRadius: hauteur / 2, pointerEvents: 'none' },
  curseur: { width: curseur, height: curseur, borderRadius: curseur / 2 },
});
