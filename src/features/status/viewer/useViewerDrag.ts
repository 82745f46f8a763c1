import { useWindowDimensions } from 'react-native';
import { usePanGesture } from 'react-native-gesture-handler';
import { cancelAnimation, useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { ressortDeLacher } from '#/ui/sheets/lacher';
import { elanVertical, SEUILS_FERMETURE, seuilDeFermeture, traineDeFeuille } from '#/ui/sheets/lacherDuGeste';
import { issueDuLacher } from './viewerRules';

const ACTIVATION_VERTICALE: [number, number] = [-20, 20];
const ABANDON_HORIZONTAL: [number, number] = [-30, 30];

interface Drag {
  enabled: boolean;
  onDrag: (isDragged: boolean) => void;
  onClose: () => void;
  onReply: () => void;
}

/** Down closes the viewer, up opens the reply. */
export function useViewerDrag({ enabled, onDrag, onClose, onReply }: Drag) {
  const { height } = useWindowDimensions();
  const reduit = useMouvementReduit();
  const translateY = useSharedValue(0);
  const departGlisse = useSharedValue(0);
  const seuil = seuilDeFermeture(height, SEUILS_FERMETURE.lecteur);

  const gesture = usePanGesture({
    enabled,
    activeOffsetY: ACTIVATION_VERTICALE,
    failOffsetX: ABANDON_HORIZONTAL,
    onActivate: ({ translationY }) => {
      'worklet';
      cancelAnimation(translateY);
      departGlisse.set(translateY.get() - translationY);
      scheduleOnRN(onDrag, true);
    },
    onUpdate: ({ translationY }) => {
      'worklet';
      translateY.set(traineDeFeuille(departGlisse.get() + translationY));
    },
    onDeactivate: ({ translationY, velocityX, velocityY, canceled }) => {
      'worklet';
      const depuis = translateY.get();
      const vitesse = elanVertical(velocityX, velocityY);
      const issue = canceled ? 'rester' : issueDuLacher(departGlisse.get() + translationY, vitesse, seuil);
      if (issue === 'fermer') {
        if (!reduit) translateY.set(withSpring(height, ressortDeLacher(depuis, height, vitesse)));
        scheduleOnRN(onClose);
      } else {
        translateY.set(withSpring(0, ressortDeLacher(depuis, 0, depuis > 0 ? velocityY : 0)));
        if (issue === 'repondre') scheduleOnRN(onReply);
      }
      scheduleOnRN(onDrag, false);
    },
  });
  const glisse = useAnimatedStyle(() => ({ transform: [{ translateY: translateY.get() }] }));
  return { gesture, glisse };
}
