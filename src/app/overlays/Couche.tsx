import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { FENETRE_ENTIERE, Modal } from '#/ui/sheets/Modal';

/** Stands over the whole app, whatever is open in it. */
export function Couche({ onRetour, children }: { onRetour: () => void; children: ReactNode }) {
  const { page } = useRefonteV2();
  return (
    <Modal {...FENETRE_ENTIERE} animationType={useMouvementReduit() ? 'none' : 'fade'} onRequestClose={onRetour}>
      <GestureHandlerRootView style={[styles.plein, { backgroundColor: page }]}>{children}</GestureHandlerRootView>
    </Modal>
  );
}

const styles = StyleSheet.create({ plein: { flex: 1 } });
