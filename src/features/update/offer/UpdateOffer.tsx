import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import type { VersionPubliee } from '#/features/update/package/publishedVersion';
import { useInstallation } from '#/features/update/package/useInstallation';
import { FENETRE_ENTIERE, Modal } from '#/ui/sheets/Modal';
import { EcranObligatoire } from './EcranObligatoire';
import { UpdateSheet } from './UpdateSheet';

interface UpdateOfferProps {
  publiee: VersionPubliee;
  isRequired: boolean;
  answeredAt: number;
}

const stay = () => {};

export function UpdateOffer({ publiee, isRequired, answeredAt }: UpdateOfferProps) {
  const isStill = useMouvementReduit();
  const installation = useInstallation(publiee.urlAndroid, { versionAttendue: publiee.derniere });
  if (!isRequired) return <UpdateSheet {...installation} answeredAt={answeredAt} publiee={publiee} />;
  return (
    <Modal {...FENETRE_ENTIERE} animationType={isStill ? 'none' : 'fade'} onRequestClose={stay}>
      <GestureHandlerRootView style={styles.whole}>
        <EcranObligatoire {...installation} publiee={publiee} />
      </GestureHandlerRootView>
    </Modal>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
