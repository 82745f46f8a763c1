import { GestureStateManager, usePanGesture } from 'react-native-gesture-handler';
import {
  cancelAnimation,
  type SharedValue,
  useDerivedValue,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { vitesseFraiche } from '#/ui/navBar/scrollSpeed';
import { ressortDeLacher } from '#/ui/sheets/lacher';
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
  vitesseDeRangee,
} from './discussionRowDefier';

interface Told {
  /** A swipe has begun, in a list whose top is that far down the window. */
  begin: (listTop: number) => void;
  /** It has just gone far enough. */
  arm: () => void;
  /** The row is back in its place. */
  end: () => void;
  challenge: () => void;
}

/** The finger that swipes one row of a list, and how the row that is being swiped moves. */
export function useSwipePan(
  swiped: { top: number; height: number } | null,
  offset: SharedValue<number>,
  { begin, arm, end, challenge }: Told,
) {
  const reduit = useMouvementReduit();
  /** Whether what the finger touched can be swiped. `null` until the list has told. */
  const isSwipeable = useSharedValue<boolean | null>(null);
  const contactX = useSharedValue(0);
  const isUnderWay = useSharedValue(false);
  const position = useSharedValue(0);
  /** Where on the screen the finger would have touched a row at rest. */
  const origine = useSharedValue(0);
  const elan = useSharedValue(0);
  const bougeA = useSharedValue(0);
  const arme = useSharedValue(false);
  const beat = useSharedValue(1);
  /** The list's offset when the row was taken: since then it may have scrolled on. */
  const offsetDeDepart = useSharedValue(0);
  const scrolled = useDerivedValue(() => offset.get() - offsetDeDepart.get());
  const { top = 0, height = 0 } = swiped ?? {};

  const geste = usePanGesture({
    // @ts-expect-error Only the detector declares it, but loses it in browsers at the next drawing.
    touchAction: 'pan-y',
    testID: 'defier-geste',
    manualActivation: true,
    failOffsetX: RENONCEMENT_DROITE,
    failOffsetY: [-RENONCEMENT_VERTICAL, RENONCEMENT_VERTICAL],
    onTouchesDown: ({ allTouches: [finger] }) => {
      'worklet';
      isSwipeable.set(null);
      contactX.set(finger?.absoluteX ?? 0);
    },
    onTouchesMove: ({ handlerTag, allTouches: [finger] }) => {
      'worklet';
      if (isUnderWay.get() || !finger || contactX.get() - finger.absoluteX < DEPART_DEFIER) return;
      if (isSwipeable.get()) GestureStateManager.activate(handlerTag);
      if (isSwipeable.get() === false) GestureStateManager.fail(handlerTag);
    },
    onBegin: ({ absoluteX, y }) => {
      'worklet';
      elan.set(0);
      const place = y + scrolled.get();
      // A row caught on its way back goes on from there.
      const isCaught = position.get() < 0 && place >= top && place <= top + height;
      if (isCaught) cancelAnimation(position);
      origine.set(absoluteX - (isCaught ? doigtDeRangee(position.get()) : 0));
    },
    onActivate: ({ absoluteY, y }) => {
      'worklet';
      cancelAnimation(position);
      isUnderWay.set(true);
      offsetDeDepart.set(offset.get());
      scheduleOnRN(begin, absoluteY - y);
    },
    onUpdate: ({ absoluteX }) => {
      'worklet';
      const x = positionDeRangee(absoluteX - origine.get());
      if (x !== position.get()) bougeA.set(performance.now());
      position.set(x);
      if (cranAJouer(arme.get(), x)) {
        scheduleOnRN(arm);
        const { echelle, monte, descend } = BATTEMENT_ECLAIR;
        if (!reduit) {
          beat.set(withSequence(withTiming(echelle, { duration: monte }), withTiming(1, { duration: descend })));
        }
      }
      arme.set(cranFranchi(x));
    },
    onDeactivate: ({ absoluteX, velocityX, canceled }) => {
      'worklet';
      // A finger that has come to rest is still reported with the speed of its last move.
      const vitesse = vitesseFraiche(velocityX, performance.now() - bougeA.get());
      elan.set(vitesseDeRangee(position.get(), vitesse));
      if (!canceled && doitDefier(absoluteX - origine.get(), vitesse)) scheduleOnRN(challenge);
    },
    onFinalize: () => {
      'worklet';
      arme.set(false);
      const wasUnderWay = isUnderWay.get();
      isUnderWay.set(false);
      const isBack = (finished?: boolean) => {
        'worklet';
        if (finished) scheduleOnRN(end);
      };
      // Led back by the finger itself, the row has nowhere to return from.
      if (position.get() === 0 && elan.get() === 0) return isBack(wasUnderWay);
      position.set(reduit ? 0 : withSpring(0, ressortDeLacher(position.get(), 0, elan.get()), isBack));
      if (reduit) isBack(true);
    },
  });
  return { geste, isSwipeable, position, beat, scrolled };
}

export type SwipeMotion = Omit<ReturnType<typeof useSwipePan>, 'geste' | 'isSwipeable'>;
