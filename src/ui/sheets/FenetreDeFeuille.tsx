import { StatusBar } from 'expo-status-bar';
import { type ComponentRef, type ReactNode, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Reanimated, { withSpring } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { motion } from '#/design/motion/motion';
import { VueAuPiloteNatif } from '#/design/motion/VueAuPiloteNatif';
import { useTheme } from '#/design/theme/useTheme';
import { spacing } from '#/design/tokens/spacing';
import { HoteToastsModale } from '#/ui/toasts/HoteToastsModale';
import { useGesteNavigateur } from './gesteNavigateur';
import { KeyboardSafeView } from './KeyboardSafeView';
import { RESISTANCE_AU_DESSUS } from './lacherDuGeste';
import { FENETRE_ENTIERE, Modal } from './Modal';
import type { useArmementFeuille } from './useArmementFeuille';
import type { DefilementDeFeuille } from './useDefilementDeFeuille';
import { type PositionDeFeuille, useGesteDeFeuille } from './useGesteDeFeuille';
import { VoileTactile } from './VoileTactile';

const LARGEUR_MAX = 640;

const rester = () => {};

interface FenetreDeFeuilleProps {
  armement: ReturnType<typeof useArmementFeuille>;
  position: PositionDeFeuille;
  /** Whether the sheet has a scroll view of its own. */
  defile: boolean;
  onClose: () => void;
  onRetour: () => void;
  page?: string | undefined;
  partante: boolean;
  verrouillee?: boolean;
  seuil?: number | undefined;
  fond?: string | undefined;
  voile?: string | undefined;
  children: (defilement: DefilementDeFeuille) => ReactNode;
}

/** The window of a bottom sheet: the backdrop, what slides and follows the finger, and the toasts above it. */
export function FenetreDeFeuille(props: FenetreDeFeuilleProps) {
  const { armement, position, defile, onClose, page, partante, verrouillee = false, fond, voile, children } = props;
  const onRetour = verrouillee ? rester : props.onRetour;
  const { isDark, paletteV2 } = useTheme();
  const { top } = useSafeAreaInsets();
  const { translateY, opaciteFeuille, opaciteVoile, transmettreElan } = armement.glissade;
  const lacher = (vitesse: number) => {
    if (verrouillee) return position.translateY.set(withSpring(0, motion.spring.lacher));
    transmettreElan(vitesse);
    onClose();
  };
  const geste = useGesteDeFeuille(position, defile, lacher, props.seuil);
  const { zone } = geste.contenu;
  // Not at its first draw: it stands at its top then, and a browser would lay the whole page out to find that.
  const dessinee = useRef(false);
  useLayoutEffect(() => {
    if (page !== undefined && dessinee.current) zone.current?.scrollTo({ y: 0, animated: false });
    dessinee.current = true;
  }, [page, zone]);
  const feuille = useRef<ComponentRef<typeof View>>(null);
  useGesteNavigateur(feuille);
  return (
    <Modal
      {...FENETRE_ENTIERE}
      animationType="none"
      fermer={verrouillee ? rester : onClose}
      monte={armement.glissade.monte}
      onDismiss={armement.surDisparition}
      onRequestClose={onRetour}
      onShow={armement.surFenetrePosee}
      page={page}
      partante={partante}
      visible={armement.visibleModale}
    >
      <GestureHandlerRootView onLayout={armement.surTailleRacine} style={styles.racine} testID="feuille-racine">
        <StatusBar style={isDark ? 'light' : 'dark'} />
        <KeyboardSafeView style={[styles.conteneur, { paddingTop: top + spacing.sm }]}>
          <VueAuPiloteNatif style={[StyleSheet.absoluteFill, { opacity: opaciteVoile }]}>
            <VoileTactile
              onPress={verrouillee ? undefined : onClose}
              style={{ backgroundColor: voile ?? paletteV2.overlay.backdrop }}
              testID="feuille-voile"
            />
          </VueAuPiloteNatif>
          <VueAuPiloteNatif
            accessibilityViewIsModal
            onAccessibilityEscape={onRetour}
            onLayout={(event) => {
              geste.surHauteur(event);
              armement.surTailleFeuille(event);
            }}
            style={[styles.porteur, { opacity: opaciteFeuille, transform: [{ translateY }] }]}
            testID="feuille-glissade"
          >
            <Reanimated.View ref={feuille} style={[styles.suiveur, geste.style]}>
              <View style={[styles.dessous, { backgroundColor: fond ?? paletteV2.sheet.canvas }]} />
              <GestureDetector gesture={geste.pan}>{children(geste.contenu)}</GestureDetector>
            </Reanimated.View>
          </VueAuPiloteNatif>
        </KeyboardSafeView>
        <HoteToastsModale />
      </GestureHandlerRootView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  racine: { flex: 1 },
  conteneur: { justifyContent: 'flex-end' },
  porteur: { flexShrink: 1, width: '100%', maxWidth: LARGEUR_MAX, alignSelf: 'center' },
  suiveur: { flexShrink: 1 },
  // Pulled above its place, the sheet shows no gap under it.
  dessous: { position: 'absolute', left: 0, right: 0, bottom: -RESISTANCE_AU_DESSUS, height: RESISTANCE_AU_DESSUS + 1 },
});
