import { useEffect, useRef, useState } from 'react';
import { Animated, Platform } from 'react-native';
import { cancelAnimation, ReduceMotion, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { bezierCubique, lineaire } from './curves';
import { motion } from './motion';
import { phaseDe, tableDeBoucle } from './phases';
import { turn, turningClock } from './turning';
import { useAnimeAuPremierPlan } from './useAuPremierPlan';
import { useMouvementReduit } from './useMouvementReduit';

export const DELAI_DEPART_DECOR_MS = motion.decor.delaiDepart;
/** A decoration that has been seen moving may rest. */
export const TOURS_AVANT_LE_REPOS = 3;

export const COURBE_REMPLISSAGE_BULLE = (t: number) => {
  'worklet';
  return bezierCubique(0.2, 0.8, 0.2, 1, t);
};

export { VueAuPiloteNatif } from './VueAuPiloteNatif';

const PILOTE = { useNativeDriver: Platform.OS !== 'web', isInteraction: false };

interface Horloge {
  /** Holds the clock back, for instance until the decoration has been measured. */
  pret?: boolean;
  /** Starts a fresh clock when it changes. */
  cle?: string | number;
}
interface HorlogeNative extends Horloge {
  /** Turns before it rests. Endless without. */
  tours?: number;
}

/** True once the decoration may have moved for a moment: a screen that is passing by starts nothing. */
function useArme(allowed: boolean) {
  const [state, setState] = useState({ allowed, armed: false });
  if (state.allowed !== allowed) setState({ allowed, armed: false });
  const waits = allowed && !state.armed;
  useEffect(() => {
    if (!waits) return;
    const timer = setTimeout(() => setState({ allowed: true, armed: true }), DELAI_DEPART_DECOR_MS);
    return () => clearTimeout(timer);
  }, [waits]);
  return allowed && state.allowed && state.armed;
}

/** Turns from 0 to 1 again and again while it can be seen. `null` while the decoration has to stand still. */
export function useHorlogeNative(duration: number, { pret = true, cle, tours }: HorlogeNative = {}) {
  const runs = useArme(useAnimeAuPremierPlan() && pret);
  const key = runs ? `${duration} ${cle}` : null;
  const [current, setCurrent] = useState<{ key: string | null; clock: Animated.Value | null }>({
    key: null,
    clock: null,
  });
  if (current.key !== key) setCurrent({ key, clock: key === null ? null : turningClock({ duration, turns: tours }) });

  const { clock } = current;
  useEffect(() => {
    if (!clock) return;
    return turn(clock, { duration, turns: tours });
  }, [clock, duration, tours]);
  return runs ? clock : null;
}

/** Goes from 0 to 1 once. */
export function useProgressionNative(delai: number, duree: number, courbe: (t: number) => number, actif = true) {
  const arrived = useMouvementReduit() || !actif;
  const [progress] = useState(() => new Animated.Value(arrived ? 1 : 0));
  useEffect(() => {
    if (arrived) {
      progress.stopAnimation();
      progress.setValue(1);
      return;
    }
    let isCurrent = true;
    Animated.timing(progress, { toValue: 1, delay: delai, duration: duree, easing: courbe, ...PILOTE }).start(
      ({ finished }) => {
        // What interrupts a reveal must not leave it half done.
        if (!finished && isCurrent) progress.setValue(1);
      },
    );
    return () => {
      isCurrent = false;
      progress.stopAnimation();
    };
  }, [progress, arrived, delai, duree, courbe]);
  return progress;
}

const doux = (x: number) =>
  x < 0.5 ? bezierCubique(0.42, 0, 1, 1, 2 * x) / 2 : 1 - bezierCubique(0.42, 0, 1, 1, 2 * (1 - x)) / 2;
const ALLER_RETOUR = tableDeBoucle((t) => doux(t < 0.5 ? 2 * t : 2 - 2 * t));

/** From 0 to 1 and back once a turn, softly. */
export function useAllerRetourNatif(duration: number, options?: HorlogeNative) {
  const clock = useHorlogeNative(duration, options);
  return clock ? clock.interpolate(ALLER_RETOUR) : null;
}

/** Grows by 1 each turn while it can be seen, and goes on from where it stopped. */
export function useHorlogeAuPremierPlan(duration: number, { pret = true, cle }: Horloge = {}) {
  const clock = useSharedValue(0);
  const reduced = useMouvementReduit();
  const runs = useAnimeAuPremierPlan() && pret;
  const seenKey = useRef(cle);
  useEffect(() => {
    if (reduced) clock.set(0);
    if (reduced || !runs) return;
    const start = seenKey.current === cle ? phaseDe(clock.get()) : 0;
    seenKey.current = cle;
    clock.set(start);
    const once = withTiming(start + 1, { duration, easing: lineaire, reduceMotion: ReduceMotion.Never });
    clock.set(withRepeat(once, -1, false, undefined, ReduceMotion.Never));
    return () => cancelAnimation(clock);
  }, [clock, reduced, runs, cle, duration]);
  return clock;
}
