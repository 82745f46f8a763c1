import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { ModeRefonte } from '#/design/theme/ModeRefonte';
import { FENETRE_ENTIERE, Modal } from '#/ui/sheets/Modal';

export const VOILE_CEREMONIE = 'rgba(0,0,0,0.82)';

interface Props {
  visible: boolean;
  /** The back key. */
  onFermer?: () => void;
  children?: ReactNode;
  testID?: string;
}

/** A ceremony's window: dark in every theme. */
export function VoileCeremonie({ visible, onFermer, children, testID }: Props) {
  const isCalm = useMouvementReduit();
  return (
    <Modal {...FENETRE_ENTIERE} animationType={isCalm ? 'none' : 'fade'} onRequestClose={onFermer} visible={visible}>
      <GestureHandlerRootView style={styles.voile}>
        <ModeRefonte mode="sombre">
          <View accessibilityViewIsModal style={styles.scene} testID={testID}>
            {children}
          </View>
        </ModeRefonte>
      </GestureHandlerRootView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  voile: { flex: 1, backgroundColor: VOILE_CEREMONIE },
  scene: { flex: 1, overflow: 'hidden' },
});
