import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { toast } from '#/core/toast';
import { ModeRefonte } from '#/design/theme/ModeRefonte';
import { SOMBRE_V2 } from '#/design/tokens/colors';
import { i18n } from '#/i18n/i18n';
import { ZuvLogo } from '#/ui/brand/ZuvLogo';
import { CouloirSombre } from '#/ui/corridor/CouloirSombre';
import { FENETRE_ENTIERE, Modal } from '#/ui/sheets/Modal';
import { EcranVerrou } from './EcranVerrou';
import { ecrirePreferenceVerrou } from './lockPreference';

interface LockWindowProps {
  userId: string;
  /** Otherwise the app is only covered. */
  isLocked: boolean;
  onUnlock: () => void;
  onSignOut: () => Promise<unknown>;
}

const stay = () => {};

const Couverture = () => (
  <View style={styles.cover} testID="verrou-couverture">
    <ZuvLogo size={72} />
  </View>
);

export function LockWindow({ userId, isLocked, onUnlock, onSignOut }: LockWindowProps) {
  // A phone without a lock of its own would keep its member out for good.
  const giveUp = async () => {
    onUnlock();
    if (await ecrirePreferenceVerrou(userId, null)) toast.info(i18n.t('verrou.disabledNoDeviceLock'));
  };
  return (
    <Modal {...FENETRE_ENTIERE} animationType="none" isNeverHeld onRequestClose={stay} visible>
      <GestureHandlerRootView style={styles.window}>
        <CouloirSombre>
          <ModeRefonte mode="sombre">
            {isLocked ? (
              <EcranVerrou onDeconnexion={onSignOut} onDeverrouille={onUnlock} onSansVerrouTelephone={giveUp} />
            ) : (
              <Couverture />
            )}
          </ModeRefonte>
        </CouloirSombre>
      </GestureHandlerRootView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: SOMBRE_V2.page },
  cover: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
