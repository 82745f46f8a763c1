import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { acceptationLegaleRequise } from '#/features/auth/legalVersions';
import { useAuth } from '#/features/auth/useAuth';
import { lazyWithPreload } from '#/ui/lazy/lazyWithPreload';
import { withSuspense } from '#/ui/lazy/withSuspense';
import { FENETRE_ENTIERE, Modal } from '#/ui/sheets/Modal';
import { memberQuery } from './legalQueries';

const EcranAcceptation = withSuspense(
  lazyWithPreload(() => import('./EcranAcceptation'), 'EcranAcceptation', { isFirst: true }),
  null,
);

const rester = () => {};

/** Holds the app back while the member has new terms to accept. */
export function PorteLegale() {
  const { isAuthenticated } = useAuth();
  const { data: membre } = useQuery({ ...memberQuery, enabled: isAuthenticated });
  const mouvementReduit = useMouvementReduit();
  if (!isAuthenticated || !acceptationLegaleRequise(membre)) return null;
  return (
    <Modal {...FENETRE_ENTIERE} animationType={mouvementReduit ? 'none' : 'fade'} onRequestClose={rester}>
      <GestureHandlerRootView style={styles.plein}>
        <EcranAcceptation />
      </GestureHandlerRootView>
    </Modal>
  );
}

const styles = StyleSheet.create({ plein: { flex: 1 } });
