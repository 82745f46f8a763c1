import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { FENETRE_ENTIERE, Modal } from '#/ui/sheets/Modal';
import { TexteV2 } from '#/ui/text/TexteV2';
import { stylesDialogue } from './piecesDialogue';
import { type Textes, useTextesRetenus } from './useTextesRetenus';

interface DialogueV2Props extends Textes {
  visible: boolean;
  onAnnuler: () => void;
  onConfirmer: () => void;
}

export function DialogueV2({ visible, onAnnuler, onConfirmer, ...props }: DialogueV2Props) {
  const p = useRefonteV2();
  const reduit = useMouvementReduit();
  const { titre, phrase, annuler, confirmer } = useTextesRetenus(visible, props);
  return (
    <Modal {...FENETRE_ENTIERE} animationType={reduit ? 'none' : 'fade'} onRequestClose={onAnnuler} visible={visible}>
      <GestureHandlerRootView style={[stylesDialogue.voile, { backgroundColor: p.voile }]}>
        <View
          accessibilityRole="alert"
          accessibilityViewIsModal
          style={[stylesDialogue.carte, { backgroundColor: p.feuille }]}
        >
          <TexteV2 accessibilityRole="header" typo="titreDialogue">
            {titre}
          </TexteV2>
          <TexteV2 couleur={p.texteSecondaire} style={styles.phrase}>
            {phrase}
          </TexteV2>
          <View style={styles.boutons}>
            <BoutonV2 libelle={annuler} onPress={onAnnuler} style={styles.bouton} taille="grand" />
            <BoutonV2
              libelle={confirmer}
              onPress={visible ? onConfirmer : undefined}
              style={styles.bouton}
              taille="grand"
              variante="encre"
            />
          </View>
        </View>
      </GestureHandlerRootView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  phrase: { marginTop: ESPACES_V2.m },
  boutons: { flexDirection: 'row', gap: ESPACES_V2.m, marginTop: 18 },
  // The longer word takes the room that the shorter one leaves.
  bouton: { flexGrow: 1, flexShrink: 1, flexBasis: 'auto' },
});
