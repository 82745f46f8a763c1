import { useEffect, useReducer, useRef, useState } from 'react';
import { ReduceMotion, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { useColors, useV2Palette } from '#/design/theme/useTheme';
import { BoutonDuDial } from './BoutonDuDial';
import { couleursDuTheme, couleursV2 } from './couleursDuDial';
import type { SpeedDialItem } from './DialAction';
import { FenetreDuDial } from './FenetreDuDial';
import { ETAT_DIAL_INITIAL, modalMonte, transitionDial } from './speedDialFenetre';
import { useProgressionDial } from './useProgressionDial';
import { useSuiviDeLaBarre } from './useSuiviDeLaBarre';

export { FAB_SIZE } from './BoutonDuDial';
export { DialAction, type SpeedDialItem } from './DialAction';

interface SpeedDialFabProps {
  /** From the button upwards. */
  actions: readonly SpeedDialItem[];
  fabDot?: boolean;
  accessibilityLabel?: string;
  backdropAccessibilityLabel?: string;
  /** Shows a cross that calls `onCroix` instead of opening. */
  croix?: boolean;
  onCroix?: () => void;
  croixAccessibilityLabel?: string;
  /** The colours of the redesign instead of those of the theme. */
  v2?: boolean;
}

/** Some systems report late that a window is shown, or never. */
const ATTENTE_FENETRE_MS = 60;
const CACHEE = { affichee: false, mesuree: false };
const montree = (fenetre: typeof CACHEE) => (fenetre.affichee ? fenetre : { ...fenetre, affichee: true });
const TOURNE = { duration: motion.duration.fast, easing: motion.easing.emphasized, reduceMotion: ReduceMotion.Never };

/** Turns the plus into a cross. */
function useRotation(croix: boolean, reduit: boolean) {
  const cible = croix ? 45 : 0;
  const angle = useSharedValue(cible);
  useEffect(() => {
    angle.set(reduit ? cible : withTiming(cible, TOURNE));
  }, [angle, cible, reduit]);
  return useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.get()}deg` }] }));
}

function useCouleurs(v2: boolean) {
  const set = useRefonteV2();
  const colors = useColors();
  const palette = useV2Palette();
  return v2 ? couleursV2(set) : couleursDuTheme(colors, palette);
}

/** The round button of a page. It opens into a window of actions. */
export function SpeedDialFab({
  actions,
  fabDot = false,
  accessibilityLabel,
  backdropAccessibilityLabel,
  croix = false,
  onCroix,
  croixAccessibilityLabel = accessibilityLabel,
  v2 = false,
}: SpeedDialFabProps) {
  const set = useRefonteV2();
  const couleurs = useCouleurs(v2);
  const reduit = useMouvementReduit();
  const [etat, envoyer] = useReducer(transitionDial, ETAT_DIAL_INITIAL);
  const [fenetre, setFenetre] = useState(CACHEE);
  const monte = modalMonte(etat);
  if (!monte && fenetre !== CACHEE) setFenetre(CACHEE);

  const progression = useProgressionDial(etat, fenetre, reduit, envoyer);
  const decalage = useSuiviDeLaBarre(monte, reduit);
  const ouvert = etat.phase === 'ouvert';
  const croixVisible = ouvert || croix;
  const rotation = useRotation(croixVisible, reduit);

  useEffect(() => {
    if (!monte) return;
    const timer = setTimeout(() => setFenetre(montree), ATTENTE_FENETRE_MS);
    return () => clearTimeout(timer);
  }, [monte]);

  const fermer = () => envoyer({ type: reduit ? 'fermerNet' : 'fermer' });
  const basculer = () => (ouvert ? fermer() : envoyer({ type: 'ouvrir' }));

  // What an action opens must not meet a window that is still there.
  const choisie = useRef<SpeedDialItem>(undefined);
  useEffect(() => {
    if (monte) return;
    const action = choisie.current;
    choisie.current = undefined;
    action?.onPress();
  }, [monte]);
  const choisir = (action: SpeedDialItem) => {
    choisie.current = action;
    envoyer({ type: 'fermerNet' });
  };

  const bouton = { decalage, rotation, point: fabDot };
  return (
    <>
      <BoutonDuDial
        {...bouton}
        accessibilityLabel={croix ? croixAccessibilityLabel : accessibilityLabel}
        couleurs={couleurs.bouton}
        deploye={croixVisible}
        efface={monte && fenetre.affichee}
        onPress={croix && onCroix ? onCroix : basculer}
        testID="speed-dial-fab"
      />
      {monte ? (
        <FenetreDuDial
          actions={actions}
          active={ouvert && fenetre.affichee}
          decalage={decalage}
          libelle={accessibilityLabel}
          libelleDuVoile={backdropAccessibilityLabel}
          onAction={choisir}
          onAffichee={() => setFenetre(montree)}
          onFermer={fermer}
          onMesuree={(mesuree) => setFenetre((avant) => ({ ...avant, mesuree }))}
          palette={v2 ? set : undefined}
          progression={progression}
          voile={couleurs.voile}
        >
          <BoutonDuDial
            {...bouton}
            accessibilityLabel={accessibilityLabel}
            couleurs={couleurs.copie}
            deploye={ouvert}
            onPress={basculer}
            testID="speed-dial-croix"
          />
        </FenetreDuDial>
      ) : null}
    </>
  );
}

export default SpeedDialFab;
