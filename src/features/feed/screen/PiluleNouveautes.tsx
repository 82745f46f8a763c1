import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import Animated, {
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
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

const MOST_COUNTED = 99;
/** It leaves the chips at the top of the list free. */
const UNDER_THE_CHROME = 60;

function PiluleNouveautes({ libelle, onPress }: { libelle: string; onPress: () => void }) {
  const { encre, surEncre } = useRefonteV2();
  return (
    <Touchable
      accessibilityLabel={libelle}
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.pill, { backgroundColor: encre }]}
      testID="fil-nouveautes"
    >
      <Icon color={surEncre} name="chevron-up" size={14} />
      <TexteV2 couleur={surEncre} typo="boutonPetit">
        {libelle}
      </TexteV2>
    </Touchable>
  );
}

interface Props {
  count: number;
  top: number;
  chromeTranslateY: SharedValue<number>;
  onPress: () => void;
}

/** Hangs under the chrome while new posts wait, and follows it as far as the status bar. */
export function FloatingPill({ count, top, chromeTranslateY, onPress }: Props) {
  const { t } = useTranslation();
  const reduit = useMouvementReduit();
  const highest = useSafeAreaInsets().top + ESPACES_V2.m;
  const follow = useAnimatedStyle(() => ({
    transform: [{ translateY: interpolate(chromeTranslateY.get(), [-top, 0], [highest, top + UNDER_THE_CHROME]) }],
  }));
  return (
    <Animated.View style={[styles.place, follow]}>
      {count > 0 ? (
        <Animated.View
          entering={reduit ? fonduReduit.entree() : FadeInUp.duration(motion.duration.fast)}
          exiting={reduit ? fonduReduit.sortie() : FadeOutUp.duration(motion.duration.snappy)}
        >
          <PiluleNouveautes
            libelle={count > MOST_COUNTED ? t('feed.newPostsCountCapped') : t('feed.newPostsCount', { count })}
            onPress={onPress}
          />
        </Animated.View>
      ) : null}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 0, left: 0, right: 0, alignItems: 'center', pointerEvents: 'box-none' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.s,
    minHeight: MESURES_V2.cible,
    paddingHorizontal: ESPACES_V2.lx,
    borderRadius: MESURES_V2.cible / 2,
  },
});
