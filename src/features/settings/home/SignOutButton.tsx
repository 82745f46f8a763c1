import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { useAuth } from '#/features/auth/useAuth';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { DialogueV2 } from '#/ui/dialogs/DialogueV2';

export function SignOutButton() {
  const { t } = useTranslation();
  const { logout } = useAuth();
  const [step, setStep] = useState<'idle' | 'asking' | 'leaving'>('idle');
  const label = t('refonte.parametres.seDeconnecter');
  // After a success the screen goes with the session.
  const leave = () => {
    setStep('leaving');
    logout().catch(() => setStep('idle'));
  };
  return (
    <View style={styles.place}>
      <BoutonV2
        accessibilityLabel={step === 'leaving' ? t('settings.loggingOut') : label}
        chargement={step === 'leaving'}
        libelle={label}
        onPress={() => setStep('asking')}
        pleineLargeur
        taille="grand"
        testID="settings-item-logout"
      />
      <DialogueV2
        annuler={t('common.cancel')}
        confirmer={label}
        onAnnuler={() => setStep('idle')}
        onConfirmer={leave}
        phrase={t('refonte.parametres.deconnexionPhrase')}
        titre={t('refonte.parametres.deconnexionTitre')}
        visible={step === 'asking'}
      />
    </View>
  );
}

const styles = StyleSheet.create({ place: { marginTop: ESPACES_V2.xl, marginHorizontal: MESURES_V2.marge } });
