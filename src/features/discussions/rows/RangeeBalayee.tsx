import { type ReactNode, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { vitesseFraiche } from '#/ui/navBar/scrollSpeed';
import { ressortDeLacher } from '#/ui/sheets/lacher';
import { TexteV2 } from '#/ui/text/TexteV2';
import { vibrer } from '#/ui/touch/vibrer';
import {
  BATTEMENT_ECLAIR,
  cranAJouer,
  cranFranchi,
  DEPART_DEFIER,
  doigtDeRangee,
  doitDefier,
  positionDeRangee,
  RENONCEMENT_DROITE,
  RENONCEMENT_VERTICAL,
  SEUIL_DEFIER,
  vitesseDeRangee,
} from './discussionRowDefier';

function useChallengeSwipe(onDefier: () => void) {
  const reduit = useMouvementReduit();
  const position = useSharedValue(0);
  /** Where on the screen the finger would have touched a row at rest. */
  const origine = useSharedValue(0);
  const elan = useSharedValue(0);
  const bougeA = useSharedValue(0);
  const arme = useSharedValue(false);
  const echelleEclair = useSharedValue(1);

  const geste = usePanGesture({
    // @ts-expect-error Only the detector declares it, but loses it in browsers at the next drawing.
    touchAction: 'pan-y',
    activeOffsetX: -DEPART_DEFIER,
    failOffsetX: RENONCEMENT_DROITE,
    failOffsetY: [-RENONCEMENT_VERTICAL, RENONCEMENT_VERTICAL],
    onBegin: ({ absoluteX }) => {
      'worklet';
      cancelAnimation(position);
      origine.set(absoluteX - doigtDeRangee(position.get()));
      elan.set(0);
    },
    onUpdate: ({ absoluteX }) => {
      'worklet';
      const x = positionDeRangee(absoluteX - origine.get());
      if (x !== position.get()) bougeA.set(performance.now());
      position.set(x);
      if (cranAJouer(arme.get(), x)) {
        scheduleOnRN(vibrer, 'cranDefier');
        const { echelle, monte, descend } = BATTEMENT_ECLAIR;
        if (!reduit)
          echelleEclair.set(
            withSequence(withTiming(echelle, { duration: monte }), withTiming(1, { duration: descend })),
          );
      }
      arme.set(cranFranchi(x));
    },
    onDeactivate: ({ absoluteX, velocityX, canceled }) => {
      'worklet';
      // A finger that has come to rest is still reported with the speed of its last move.
      const vitesse = vitesseFraiche(velocityX, performance.now() - bougeA.get());
      elan.set(vitesseDeRangee(position.get(), vitesse));
      if (!canceled && doitDefier(absoluteX - origine.get(), vitesse)) scheduleOnRN(onDefier);
    },
    onFinalize: () => {
      'worklet';
      arme.set(false);
      if (position.get() === 0 && elan.get() === 0) return;
      position.set(reduit ? 0 : withSpring(0, ressortDeLacher(position.get(), 0, elan.get())));
    },
  });
  return { geste, position, echelleEclair };
}

/** Takes the touch from the row once it is a swipe: a browser leaves it there, to become a long press. */
function useTakesSwipes() {
  const touchedAt = useRef(0);
  return {
    onStartShouldSetResponderCapture: ({ nativeEvent }: GestureResponderEvent) => {
      touchedAt.current = nativeEvent.pageX;
      return false;
    },
    onMoveShouldSetResponderCapture: ({ nativeEvent }: GestureResponderEvent) =>
      touchedAt.current - nativeEvent.pageX >= DEPART_DEFIER,
  };
}

/** A row that challenges its friend when it is swiped to the left, and always comes back. */
export function RangeeBalayee({
  onDefier,
  testID,
  children,
}: {
  onDefier: () => void;
  testID?: string;
  children: ReactNode;
}) {
  const { t } = useTranslation();
  const { encre, surEncre, page } = useRefonteV2();
  const { geste, position, echelleEclair } = useChallengeSwipe(onDefier);
  const takesSwipes = useTakesSwipes();
  const shown = useAnimatedStyle(() => ({ opacity: position.get() < 0 ? 1 : 0 }));
  const beat = useAnimatedStyle(() => ({ transform: [{ scale: echelleEclair.get() }] }));
  const shift = useAnimatedStyle(() => ({ transform: [{ translateX: position.get() }] }));
  return (
    <GestureDetector gesture={geste} touchAction="pan-y">
      <View {...takesSwipes} style={styles.frame} testID={testID}>
        <Animated.View
          aria-hidden
          style={[StyleSheet.absoluteFill, { backgroundColor: encre }, shown]}
          testID={testID && `${testID}-panneau`}
        >
          <View style={styles.label}>
            <Animated.View style={beat}>
              <Icon color={surEncre} name="flash" size={18} />
            </Animated.View>
            <TexteV2 adjustsFontSizeToFit couleur={surEncre} maxFontSizeMultiplier={1} numberOfLines={1} typo="bouton">
              {t('social.challenge')}
            </TexteV2>
          </View>
        </Animated.View>
        <Animated.View style={[{ backgroundColor: page }, shift]}>{children}</Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  label: {
    flex: 1,
    width: SEUIL_DEFIER,
    alignSelf: 'flex-end',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ESPACES_V2.m,
  },
});
