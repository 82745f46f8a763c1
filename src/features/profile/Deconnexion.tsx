import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useAuth } from '#/features/auth/useAuth';
import { useTacheUnique } from '#/features/auth/useTacheUnique';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { DialogueV2 } from '#/ui/dialogs/DialogueV2';

export function Deconnexion() {
  const { t } = useTranslation();
  const { logout } = useAuth();
  const [demande, setDemande] = useState(false);
  const { enCours, lancer } = useTacheUnique();
  const libelle = t('refonte.parametres.seDeconnecter');
  return (
    <>
      <BoutonV2
        accessibilityLabel={enCours ? t('settings.loggingOut') : libelle}
        chargement={enCours}
        libelle={libelle}
        onPress={() => setDemande(true)}
        pleineLargeur
        taille="grand"
        testID="settings-item-logout"
      />
      <DialogueV2
        annuler={t('common.cancel')}
        confirmer={libelle}
        onAnnuler={() => setDemande(false)}
        onConfirmer={() => {
          setDemande(false);
          lancer(logout);
        }}
        phrase={t('refonte.parametres.deconnexionPhrase')}
        titre={t('refonte.parametres.deconnexionTitre')}
        visible={demande}
      />
    </>
  );
}
