/*
 * Lays out one state of a conversion as an icon tile, a title, a sentence and whatever children
 * the caller adds. The outcome decides the rest: a success makes the tile swell and settle, a
 * failure colours the icon and the sentence. Without an outcome it is plain and still.
 */
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withSequence, withTiming } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';

/**
 * Half a second in all: the 86-point tile grows to about 90 and comes back.
 */
const REBOND_DE_REUSSITE = { scale: 1.05, outMs: 220, backMs: 280 };

interface ConversionSectionProps {
  icon: string;
  title: string;
  phrase: string;
  /** A success bounces once; a failure wears the colour of one. */
  outcome?: 'success' | 'failure';
  testID: string;
  children: ReactNode;
}

/** One state of a conversion, or why there can be none. */
export function ConversionSection({ icon, title, phrase, outcome, testID, children }: ConversionSectionProps) {
  const { carte, texte, texteSecondaire, erreur } = useRefonteV2();
  // False when the user asks for reduced motion, and the success is then shown without movement.
  const bounces = !useMouvementReduit() && outcome === 'success';
  const failed = outcome === 'failure';
  const scale = useSharedValue(1);
  // Depends on `bounces` and not on the texts, so a new title or sentence during a success doesn't
  // play it again.
  useEffect(() => {
    if (!bounces) return;
    const { scale: swollen, outMs, backMs } = REBOND_DE_REUSSITE;
    scale.set(
      withSequence(
        withTiming(swollen, { duration: outMs, easing: motion.easing.standard }),
        withTiming(1, { duration: backMs, easing: Easing.inOut(Easing.ease) }),
      ),
    );
    // Setting a plain value stops the running animation, so a tile interrupted halfway isn't left
    // swollen.
    return () => scale.set(1);
  }, [bounces, scale]);
  // A transform doesn't change the layout: the title below stays where it is while the tile
  // swells.
  const bounce = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));

  return (
    <View style={styles.section} testID={testID}>
      <Animated.View style={[styles.tile, { backgroundColor: carte }, bounce]}>
        <Icon color={failed ? erreur : texte} name={icon} size={40} />
      </Animated.View>
      <TexteV2 accessibilityLiveRegion="polite" accessibilityRole="header" style={styles.title} typo="titreDialogue">
        {title}
      </TexteV2>
      <TexteV2
        accessibilityLiveRegion={failed ? 'polite' : undefined}
        couleur={failed ? erreur : texteSecondaire}
        style={styles.phrase}
        typo="corpsSerre"
      >
        {phrase}
      </TexteV2>
      {children}
    </View>
  );
}

/**
 * The section centres its children too, so one that should fill the width has to say so itself.
 */
const styles = StyleSheet.create({
  section: { alignItems: 'center', marginTop: ESPACES_V2.xxl + ESPACES_V2.l },
  tile: {
    width: 86,
    height: 86,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    borderCurve: 'continuous',
  },
  title: { marginTop: ESPACES_V2.lx, textAlign: 'center' },
  phrase: { marginTop: ESPACES_V2.s, marginHorizontal: ESPACES_V2.l, textAlign: 'center' },
});
