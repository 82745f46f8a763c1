import { useTranslation } from 'react-i18next';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { IconeEtatCouche } from '#/ui/pages/IconeEtatCouche';
import { PageEtatCouche } from '#/ui/pages/PageEtatCouche';

export function EcranSessionExpiree({ onReconnecter }: { onReconnecter: () => void }) {
  const { t } = useTranslation();
  return (
    <PageEtatCouche
      actions={
        <BoutonV2
          libelle={t('refonteV2.couches.sessionReconnecter')}
          onPress={onReconnecter}
          pleineLargeur
          taille="feuille"
          testID="etat-session-reconnecter"
          variante="principal"
        />
      }
      phrase={t('refonteV2.couches.sessionPhrase')}
      testID="etat-session-expiree"
      titre={t('errors.unauthorized')}
      visuel={<IconeEtatCouche icone="lock-closed-outline" />}
    />
  );
}
