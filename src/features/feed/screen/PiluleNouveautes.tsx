import { StyleSheet } from 'react-native';
import Animated, {
  Extrapolation,
  FadeInUp,
  FadeOutUp,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fonduReduit } from '#/design/motion/fonduReduit';
import { motion } from '#/design/motion/motion';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, HAUTEURS_V2, MESURES_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

/** How far the list is scrolled when its first card's author has gone, and when the pill has come in their place. */
const COMES_AT = [100, 160];
const OUT_OF_SIGHT = 100;

interface News {
  libelle: string;
  onPress: () => void;
}

/** Among the chips it is as quiet as they are. */
export function PiluleNouveautes({ libelle, onPress, isChip = false }: News & { isChip?: boolean }) {
  const p = useRefonteV2();
  const [ground, ink] = isChip ? [p.secondaire, p.texte] : [p.encre, p.surEncre];
  return (
    <Touchable
      accessibilityLabel={libelle}
      accessibilityRole="button"
      containerStyle={isChip && styles.target}
      onPress={onPress}
      style={[styles.pill, isChip && styles.chip, { backgroundColor: ground }]}
      testID={isChip ? 'fil-nouveautes-en-tete' : 'fil-nouveautes'}
    >
      <Icon color={ink} name="chevron-up" size={14} />
      <TexteV2 couleur={ink} style={styles.label} typo={isChip ? 'puceChoisie' : 'boutonPetit'}>
        {libelle}
      </TexteV2>
    </Touchable>
  );
}

interface Props extends Pick<News, 'onPress'> {
  /** Null while nothing waits. */
  libelle: string | null;
  top: number;
  chromeTranslateY: SharedValue<number>;
  /** How far the list is scrolled. */
  offset: SharedValue<number>;
  /** The chips at the top of the list have it too. */
  hasChip: boolean;
}

/**
 * Hangs under the chrome while new posts wait, and follows it as far as the status bar. At the top of the list it would
 * cover the card that is read: it comes from behind the chrome once that one leaves.
 */
export function FloatingPill({ libelle, top, chromeTranslateY, offset, hasChip, onPress }: Props) {
  const reduit = useMouvementReduit();
  const highest = useSafeAreaInsets().top + ESPACES_V2.m;
  const follow = useAnimatedStyle(() => {
    const place = interpolate(chromeTranslateY.get(), [-top, 0], [highest, top + ESPACES_V2.m]);
    const lift = hasChip ? interpolate(offset.get(), COMES_AT, [OUT_OF_SIGHT, 0], Extrapolation.CLAMP) : 0;
    return { transform: [{ translateY: place - lift }] };
  });
  return (
    <Animated.View style={[styles.place, follow]}>
      {libelle ? (
        <Animated.View
          entering={reduit ? fonduReduit.entree() : FadeInUp.duration(motion.duration.fast)}
          exiting={reduit ? fonduReduit.sortie() : FadeOutUp.duration(motion.duration.snappy)}
        >
          <PiluleNouveautes libelle={libelle} onPress={onPress} />
        </Animated.View>
      ) : null}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    top: 0,
    left: MESURES_V2.marge,
    right: MESURES_V2.marge,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.s,
    minHeight: MESURES_V2.cible,
    paddingVertical: ESPACES_V2.xs,
    paddingHorizontal: ESPACES_V2.lx,
    borderRadius: MESURES_V2.cible / 2,
  },
  label: { flexShrink: 1 },
  target: { minHeight: MESURES_V2.cible, justifyContent: 'center' },
  chip: { minHeight: HAUTEURS_V2.puce, paddingHorizontal: COMPOSANTS_V2.puce.rembourrage },
});
