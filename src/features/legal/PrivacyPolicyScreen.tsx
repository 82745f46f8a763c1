import { useTranslation } from 'react-i18next';
import { URL_CONFIDENTIALITE } from '#/features/auth/legalVersions';
import { EchelleEtendue } from '#/ui/text/textScale';
import { CarteVersionPubliee } from './CarteVersionPubliee';
import { PageDocument } from './PageDocument';

interface LegalScreenProps {
  navigation: { goBack: () => void };
}

function PrivacyPolicy({ navigation }: LegalScreenProps) {
  const { t } = useTranslation();
  return (
    <PageDocument
      onRetour={() => navigation.goBack()}
      testID="confidentialite-legale-screen"
      testIDRetour="confidentialite-legale-retour"
      titre={t('legal.privacy.title')}
    >
      <CarteVersionPubliee phrase={t('refonteV2.securiteAide.confidentialiteSurLeSite')} url={URL_CONFIDENTIALITE} />
    </PageDocument>
  );
}

export const PrivacyPolicyEtendu = (props: LegalScreenProps) => (
  <EchelleEtendue>
    <PrivacyPolicy {...props} />
  </EchelleEtendue>
);

export const PrivacyPolicyScreen = PrivacyPolicyEtendu;
