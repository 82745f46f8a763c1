import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { FENETRE_ENTIERE, Modal } from '#/ui/sheets/Modal';
import { BoutonDialogue, CarteDialogue, stylesActionsDialogue, VoileDialogue } from './piecesDialogue';

interface ConfirmModalProps {
  visible: boolean;
  title: string;
  message?: string;
  confirmLabel: string;
  cancelLabel?: string;
  /** Doesn't close the dialog. */
  onConfirm: () => void;
  onClose: () => void;
}

export function ConfirmModal(props: ConfirmModalProps) {
  const { visible, title, message, confirmLabel, cancelLabel, onConfirm, onClose } = props;
  const { t } = useTranslation();
  const p = useRefonteV2();
  const reduit = useMouvementReduit();
  return (
    <Modal {...FENETRE_ENTIERE} animationType={reduit ? 'none' : 'fade'} onRequestClose={onClose} visible={visible}>
      <GestureHandlerRootView style={styles.window}>
        <VoileDialogue onVoile={onClose} p={p}>
          <CarteDialogue message={message} p={p} titre={title}>
            <View style={[stylesActionsDialogue.actions, stylesActionsDialogue.rangee]}>
              <BoutonDialogue
                enLigne
                libelle={cancelLabel ?? t('common.cancel')}
                onPress={onClose}
                p={p}
                ton="neutre"
              />
              <BoutonDialogue enLigne libelle={confirmLabel} onPress={onConfirm} p={p} ton="encre" />
            </View>
          </CarteDialogue>
        </VoileDialogue>
      </GestureHandlerRootView>
    </Modal>
  );
}

const styles = StyleSheet.create({ window: { flex: 1 } });
