import { memo, type ReactNode, useEffect, useLayoutEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { motion } from '#/design/motion/motion';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { obsidienneDark } from '#/design/palette/obsidian';
import { useV2Palette } from '#/design/theme/useTheme';
import { spacing } from '#/design/tokens/spacing';
import { FENETRE_ENTIERE, Modal } from '#/ui/sheets/Modal';
import { EchelleEtendue, useEchelleEtendue } from '#/ui/text/textScale';
import { Pressable } from '#/ui/touch/Pressable';
import { ActionList } from './ActionList';
import { type CopyGround, LiftedCopy } from './LiftedCopy';
import { createMenuTimeline, type MenuOwner } from './menuTimeline';
import type { ActionDuMenu, Ancrage, PastilleDuMenu, Size } from './menuTypes';
import { LARGEUR_MENU, placerMenuSouleve } from './placerMenuSouleve';

/** The size of the icon of an action. */
export const TAILLE_ICONE_MENU = 22;

const ECHELLE_MIN = 0.75;
/** A window that never says that it is shown is taken to be by then. */
const READY_MS = 60;
const GAP = spacing.sm;
const VEIL_OPACITY = motion.bulle.voile.opacite;

export interface MenuSouleveProps extends MenuOwner {
  /** The row drawn once more; shown only with `mesures`. */
  copie: ReactNode;
  actions: readonly ActionDuMenu[];
  ancrage: Ancrage;
  pastille?: PastilleDuMenu | null | undefined;
  echelle?: number;
  /** For a row that has no surface of its own. */
  fondCopie?: CopyGround | null | undefined;
  menuAuDessusPermis?: boolean;
  testID: string;
}

const differs = (held: number, measured: number) => Math.abs(held - measured) >= 0.5;
const keyboardHeight = () => (Keyboard.isVisible() ? (Keyboard.metrics()?.height ?? 0) : 0);

/** Lifts a long-pressed item over a veil, with its actions. Mount it to open it, and remove it at `onFerme`. */
export const MenuSouleve = memo(function MenuSouleve(props: MenuSouleveProps) {
  const { mesures, copie, actions, ancrage, pastille, fondCopie, menuAuDessusPermis = false, testID } = props;
  const echelle = props.echelle ?? motion.bulle.agrandir.echelle;
  const { t } = useTranslation();
  const { sheet } = useV2Palette();
  const insets = useSafeAreaInsets();
  const reduceMotion = useMouvementReduit();
  // A window has its own text scale, but the copy must wrap as its row does.
  const largeText = useEchelleEtendue();
  const [clavier] = useState(keyboardHeight);
  const [ecran, setEcran] = useState<Size | null>(null);
  const [listHeight, setListHeight] = useState<number | null>(null);
  const [ready, setReady] = useState(false);
  const voile = useSharedValue(0);
  const values = {
    voile,
    soulevement: useSharedValue(0),
    agrandi: useSharedValue(0),
    etirement: useSharedValue(0),
    sortie: useSharedValue(1),
    apparitionMenu: useSharedValue(0),
    echelleCible: useSharedValue(echelle),
  };
  const [timeline] = useState(() => createMenuTimeline(values, props));
  useLayoutEffect(() => timeline.follow(props));

  const hasList = actions.length > 0;
  const placement =
    ecran && (!hasList || listHeight !== null)
      ? placerMenuSouleve({
          ecran,
          marges: { haut: insets.top + GAP, bas: insets.bottom + GAP, cote: GAP },
          ecart: GAP,
          cible: mesures?.cible ?? { x: ecran.largeur / 2, y: ecran.hauteur / 2, largeur: 0, hauteur: 0 },
          ancrage,
          echelle,
          echelleMin: ECHELLE_MIN,
          pastille: pastille?.taille,
          menu: hasList && listHeight !== null ? { largeur: LARGEUR_MENU, hauteur: listHeight } : null,
          clavier,
          menuAuDessusPermis,
        })
      : null;
  const demarre = ready && placement !== null;
  const decalageY = placement?.decalageY ?? 0;
  const scale = placement?.echelle ?? echelle;

  useEffect(() => {
    const timer = setTimeout(() => setReady(true), READY_MS);
    return () => {
      clearTimeout(timer);
      timeline.dispose();
    };
  }, [timeline]);

  useEffect(() => {
    if (demarre) timeline.place({ decalageY, echelle: scale }, reduceMotion);
  }, [timeline, demarre, decalageY, scale, reduceMotion]);

  const measureScreen = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.width < 1 || layout.height < 1) return;
    if (ecran && !differs(ecran.largeur, layout.width) && !differs(ecran.hauteur, layout.height)) return;
    setEcran({ largeur: layout.width, hauteur: layout.height });
  };
  const measureList = (height: number) => {
    if (listHeight === null || differs(listHeight, height)) setListHeight(height);
  };
  const veil = useAnimatedStyle(() => ({ opacity: voile.get() * VEIL_OPACITY }));
  const fermer = (action?: () => void) => timeline.close(action, reduceMotion);
  const drawing = { ancrage, reduceMotion, fond: sheet.elevated, fondAppui: sheet.surface, fermer };

  return (
    <Modal
      {...FENETRE_ENTIERE}
      animationType="none"
      onRequestClose={() => fermer()}
      onShow={() => setReady(true)}
      parAppuiLong
      visible
    >
      <View onLayout={measureScreen} style={styles.layer} testID={`${testID}-couche`}>
        <Pressable
          accessibilityLabel={t('common.close')}
          accessibilityRole="button"
          onPress={() => fermer()}
          style={StyleSheet.absoluteFill}
          testID={`${testID}-voile`}
        >
          <Animated.View style={[styles.veil, veil]} />
        </Pressable>
        {mesures && copie ? (
          <LiftedCopy ground={fondCopie} mesures={mesures} shown={demarre} testID={`${testID}-copie`} values={values}>
            {largeText ? <EchelleEtendue>{copie}</EchelleEtendue> : copie}
          </LiftedCopy>
        ) : null}
        {pastille?.rendre({
          ...drawing,
          x: placement?.pastille?.x ?? 0,
          y: placement?.pastille?.y ?? 0,
          etirement: values.etirement,
          sortie: values.sortie,
          demarre,
        })}
        {hasList ? (
          <ActionList
            {...drawing}
            actions={actions}
            onHeight={measureList}
            place={placement?.menu}
            presence={values.apparitionMenu}
            testID={testID}
          />
        ) : null}
      </View>
    </Modal>
  );
});

const styles = StyleSheet.create({
  layer: { flex: 1, overflow: 'hidden', userSelect: 'none' },
  veil: { flex: 1, backgroundColor: obsidienneDark.canvas },
});
