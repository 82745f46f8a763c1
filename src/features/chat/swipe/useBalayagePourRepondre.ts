import { useState } from 'react';
import { GestureStateManager, usePanGesture } from 'react-native-gesture-handler';
import { makeMutable, useSharedValue, withSequence, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { motion } from '#/design/motion/motion';
import {
  AUCUNE,
  cibleDuToucher,
  decalageDuDoigt,
  decisionBalayage,
  FRICTION_BALAYAGE,
  LARGEUR_ACTION,
  NO_TOUCH,
  repondAuLacher,
} from './balayageDeListe';

const createBalayage = () => ({
  /** The row under the finger, as the row itself has told. */
  cible: makeMutable(NO_TOUCH),
  /** The finger on the list drags a row. */
  pris: makeMutable(false),
  /** The one row that moves. */
  actif: makeMutable(AUCUNE),
  decalage: makeMutable(0),
  /** Of the finger in the list, when the swipe was taken. */
  hauteur: makeMutable(0),
});

export type Balayage = ReturnType<typeof createBalayage>;

const SPRING = motion.spring.balayage;

/** One gesture for a whole list: it takes a finger that goes right on a row, and leaves every other to the list. */
export function useBalayagePourRepondre(onRepondre: (id: string) => void, enabled = true) {
  const [balayage] = useState(createBalayage);
  const { cible, pris, actif, decalage, hauteur } = balayage;
  const depart = useSharedValue({ x: 0, y: 0 });

  const geste = usePanGesture({
    // @ts-expect-error Only the detector declares it, but loses it in browsers at the next drawing.
    touchAction: 'pan-y',
    enabled,
    manualActivation: true,
    onTouchesDown: ({ numberOfTouches, allTouches: [finger] }) => {
      'worklet';
      if (numberOfTouches !== 1 || !finger) return;
      depart.set({ x: finger.absoluteX, y: finger.absoluteY });
      pris.set(false);
    },
    onTouchesMove: ({ handlerTag, numberOfTouches, allTouches: [finger] }) => {
      'worklet';
      if (pris.get() || !finger) return;
      const { x, y } = depart.get();
      const id = cibleDuToucher(cible.get(), x, y);
      const travel = { dx: finger.absoluteX - x, dy: finger.absoluteY - y };
      const decision =
        numberOfTouches > 1 ? 'laisser' : decisionBalayage({ ...travel, cible: id ? 'visee' : 'inconnue' });
      if (decision === 'laisser') GestureStateManager.fail(handlerTag);
      if (decision !== 'prendre' || !id) return;
      pris.set(true);
      decalage.set(decalageDuDoigt(travel.dx));
      actif.set(id);
      hauteur.set(finger.y);
      GestureStateManager.activate(handlerTag);
    },
    onUpdate: ({ absoluteX }) => {
      'worklet';
      decalage.set(decalageDuDoigt(absoluteX - depart.get().x));
    },
    onDeactivate: ({ absoluteX, velocityX, canceled }) => {
      'worklet';
      pris.set(false);
      const id = actif.get();
      const thrown = { ...SPRING, velocity: velocityX / FRICTION_BALAYAGE };
      const liberer = (finished?: boolean) => {
        'worklet';
        if (finished && actif.get() === id) actif.set(AUCUNE);
      };
      if (canceled || id === AUCUNE || !repondAuLacher(absoluteX - depart.get().x, velocityX)) {
        decalage.set(withSpring(0, thrown, liberer));
        return;
      }
      scheduleOnRN(onRepondre, id);
      decalage.set(withSequence(withSpring(LARGEUR_ACTION, thrown), withSpring(0, SPRING, liberer)));
    },
  });
  return { geste, balayage };
}
