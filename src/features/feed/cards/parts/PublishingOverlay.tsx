import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';

/** On a card whose post the server hasn't confirmed yet. */
export function PublishingOverlay({ label }: { label?: string }) {
  const { t } = useTranslation();
  const { secondaire, texteSecondaire } = useRefonteV2();
  const opacity = useSharedValue(0.5);
  useEffect(() => {
    const aller = withTiming(1, {
      duration: motion.duration.battement,
      easing: Easing.inOut(Easing.ease),
      reduceMotion: ReduceMotion.Never,
    });
    opacity.set(withRepeat(aller, -1, true, undefined, ReduceMotion.Never));
    return () => cancelAnimation(opacity);
  }, [opacity]);
  const pulse = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  return (
    <Animated.View style={[styles.pastille, { backgroundColor: secondaire }, pulse]} testID="publication-en-cours">
      <TexteV2 couleur={texteSecondaire} typo="petit">
        {label ?? t('feed.publishing')}
      </TexteV2>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  pastille: {
    position: 'absolute',
    top: ESPACES_V2.m,
    right: ESPACES_V2.m,
    zIndex: 1,
    paddingHorizontal: ESPACES_V2.m,
    paddingVertical: ESPACES_V2.micro,
    borderRadius: RAYONS_V2.pastille,
    pointerEvents: 'none',
  },
});
