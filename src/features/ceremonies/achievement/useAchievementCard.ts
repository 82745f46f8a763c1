import { useEffect, useEffectEvent, useState } from 'react';
import { usePanGesture } from 'react-native-gesture-handler';
import {
  cancelAnimation,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { decelerationCubique, lineaire } from '#/design/motion/curves';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { MOUVEMENT_V2 } from '#/design/tokens/layout';
import { ressortDeLacher } from '#/ui/sheets/lacher';
import {
  decalageAuDoigt,
  doigtDuDecalage,
  doitRangerBandeau,
  HORS_CHAMP,
  opaciteAuDecalage,
  vitesseDOpacite,
  vitesseDuBandeau,
} from './balayageBandeau';
import { createCountdown, whileAway } from './countdown';

export const DUREE_BANDEAU_SUCCES_MS = 4000;

const ENTRANCE = { duration: 320, easing: decelerationCubique };
const EXIT = { duration: 220 };
const FADE = { duration: MOUVEMENT_V2.fonduReduit, reduceMotion: ReduceMotion.Never };
const ACTIVATION = 10;

/** Brings the card in, counts its time down, and lets a finger hold it or flick it away. */
export function useAchievementCard(onDismiss: () => void) {
  const isCalm = useMouvementReduit();
  const [countdown] = useState(createCountdown);
  const { hold, stop } = countdown;
  const away = isCalm ? 0 : -HORS_CHAMP;
  const decalage = useSharedValue(away);
  const opacite = useSharedValue(0);
  const restant = useSharedValue(1);
  const sortant = useSharedValue(false);
  const actif = useSharedValue(false);
  const doigtDepart = useSharedValue(0);
  const opaciteSaisie = useSharedValue(1);

  const onGone = (isFinished?: boolean) => {
    'worklet';
    if (isFinished) scheduleOnRN(onDismiss);
  };

  const close = () => {
    if (sortant.get()) return;
    stop();
    sortant.set(true);
    decalage.set(withTiming(away, EXIT));
    opacite.set(withTiming(0, isCalm ? FADE : EXIT, onGone));
  };
  const closeInTime = useEffectEvent(close);

  const resume = () => {
    const duration = sortant.get() ? undefined : countdown.resume();
    if (duration && !isCalm) restant.set(withTiming(0, { duration, easing: lineaire }));
  };

  useEffect(() => {
    sortant.set(false);
    decalage.set(isCalm ? 0 : withTiming(0, ENTRANCE));
    opacite.set(withTiming(1, isCalm ? FADE : ENTRANCE));
    restant.set(1);
    if (!isCalm) restant.set(withTiming(0, { duration: DUREE_BANDEAU_SUCCES_MS, easing: lineaire }));
    countdown.start(DUREE_BANDEAU_SUCCES_MS, () => closeInTime());
    return countdown.stop;
  }, [countdown, decalage, isCalm, opacite, restant, sortant]);

  const goOn = useEffectEvent(resume);
  useEffect(() => {
    const freeze = () => {
      cancelAnimation(restant);
      countdown.hold();
    };
    return whileAway(freeze, () => goOn());
  }, [countdown, restant]);

  const settle = (vitesse: number) => {
    'worklet';
    const [y, shown] = [decalage.get(), opacite.get()];
    const fading = vitesseDOpacite(y, opaciteSaisie.get(), vitesse);
    decalage.set(isCalm ? 0 : withSpring(0, ressortDeLacher(y, 0, vitesseDuBandeau(y, vitesse))));
    opacite.set(isCalm ? 1 : withSpring(1, ressortDeLacher(shown, 1, fading)));
    scheduleOnRN(resume);
  };

  const flickAway = (vitesse: number) => {
    'worklet';
    const [y, shown] = [decalage.get(), opacite.get()];
    const fading = vitesseDOpacite(y, opaciteSaisie.get(), vitesse);
    sortant.set(true);
    scheduleOnRN(stop);
    if (!isCalm) decalage.set(withSpring(away, ressortDeLacher(y, away, vitesseDuBandeau(y, vitesse))));
    opacite.set(isCalm ? withTiming(0, FADE, onGone) : withSpring(0, ressortDeLacher(shown, 0, fading), onGone));
  };

  const pan = usePanGesture({
    testID: 'bandeau-succes-geste',
    activeOffsetY: [-ACTIVATION, ACTIVATION],
    onBegin: () => {
      'worklet';
      actif.set(false);
      if (sortant.get()) return;
      cancelAnimation(decalage);
      cancelAnimation(opacite);
      cancelAnimation(restant);
      doigtDepart.set(doigtDuDecalage(decalage.get()));
      opaciteSaisie.set(opacite.get());
      scheduleOnRN(hold);
    },
    onActivate: () => {
      'worklet';
      actif.set(!sortant.get());
    },
    onUpdate: ({ translationY }) => {
      'worklet';
      if (!actif.get() || sortant.get()) return;
      const y = decalageAuDoigt(doigtDepart.get() + translationY);
      decalage.set(y);
      opacite.set(Math.min(opaciteSaisie.get(), opaciteAuDecalage(y)));
    },
    onDeactivate: ({ velocityY, canceled }) => {
      'worklet';
      if (!actif.get() || sortant.get()) return;
      if (!canceled && doitRangerBandeau(decalage.get(), velocityY)) flickAway(velocityY);
      else settle(velocityY);
    },
    onFinalize: () => {
      'worklet';
      if (!actif.get() && !sortant.get()) settle(0);
    },
  });

  return {
    pan,
    close,
    /** A browser reports the end of a drag as a tap too. */
    wasDragged: () => actif.get(),
    cardStyle: useAnimatedStyle(() => ({ opacity: opacite.get(), transform: [{ translateY: decalage.get() }] })),
    barStyle: useAnimatedStyle(() => ({ transform: [{ scaleX: restant.get() }] })),
  };
}
