import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { VueAuPiloteNatif } from '#/design/motion/VueAuPiloteNatif';
import { KeyboardSafeView } from './KeyboardSafeView';
import { FENETRE_ENTIERE, Modal } from './Modal';
import { useArmementFeuille } from './useArmementFeuille';
import { VoileTactile } from './VoileTactile';

interface ModaleGlisseeProps {
  visible: boolean;
  onRequestClose?: (() => void) | undefined;
  /** Closes it whole, where the back button only goes a step back in it. */
  fermer?: (() => void) | undefined;
  onDismiss?: () => void;
  styleConteneur?: StyleProp<ViewStyle>;
  styleVoile?: StyleProp<ViewStyle>;
  onVoile?: () => void;
  styleFeuille?: StyleProp<ViewStyle>;
  /** Keeps the content above the keyboard. */
  clavier?: boolean;
  apresDescente?: (() => void) | undefined;
  /** What it shows, where that changes while it is open. */
  page?: string | undefined;
  testID?: string;
  children?: ReactNode;
}

/** A window whose content slides up over a fading backdrop. It closes only when its owner says so. */
export function ModaleGlissee({
  visible,
  onRequestClose,
  fermer,
  onDismiss,
  styleConteneur,
  styleVoile,
  onVoile,
  styleFeuille,
  clavier = false,
  apresDescente,
  page,
  testID,
  children,
}: ModaleGlisseeProps) {
  const { height: horsChamp } = useWindowDimensions();
  const armement = useArmementFeuille({ visible, horsChamp, demontageIos: 'surDisparition', apresDescente });
  if (!armement.montee) return null;

  const { translateY, opaciteFeuille, opaciteVoile } = armement.glissade;
  const Conteneur = clavier ? KeyboardSafeView : View;
  return (
    <Modal
      {...FENETRE_ENTIERE}
      animationType="none"
      fermer={fermer && (() => armement.siDemandee(fermer))}
      monte={armement.glissade.monte}
      onDismiss={() => {
        onDismiss?.();
        armement.surDisparition();
      }}
      onRequestClose={onRequestClose && (() => armement.siDemandee(onRequestClose))}
      onShow={armement.surFenetrePosee}
      page={page}
      partante={!visible}
      visible={armement.visibleModale}
    >
      <GestureHandlerRootView
        onLayout={armement.surTailleRacine}
        style={styles.racine}
        testID={testID && `${testID}-racine`}
      >
        <Conteneur style={[styles.conteneur, styleConteneur]}>
          <VueAuPiloteNatif style={[StyleSheet.absoluteFill, { opacity: opaciteVoile }]}>
            <VoileTactile onPress={onVoile} style={styleVoile} testID={testID && `${testID}-voile`} />
          </VueAuPiloteNatif>
          <VueAuPiloteNatif
            onLayout={armement.surTailleFeuille}
            style={[styleFeuille, { opacity: opaciteFeuille, transform: [{ translateY }] }]}
            testID={testID}
          >
            {children}
          </VueAuPiloteNatif>
        </Conteneur>
      </GestureHandlerRootView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  racine: { flex: 1 },
  conteneur: { flex: 1, justifyContent: 'flex-end' },
});
