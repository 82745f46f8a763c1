import { useTranslation } from 'react-i18next';
import { URL_CGU } from '#/features/auth/legalVersions';
import { EchelleEtendue } from '#/ui/text/textScale';
import { CarteVersionPubliee } from './CarteVersionPubliee';
import { PageDocument } from './PageDocument';

interface LegalScreenProps {
  navigation: { goBack: () => void };
}

function TermsOfService({ navigation }: LegalScreenProps) {
  const { t } = useTranslation();
  return (
    <PageDocument
      onRetour={() => navigation.goBack()}
      testID="cgu-screen"
      testIDRetour="cgu-retour"
      titre={t('legal.tos.title')}
    >
      <CarteVersionPubliee phrase={t('refonteV2.securiteAide.cguSurLeSite')} url={URL_CGU} />
    </PageDocument>
  );
}

export const TermsOfServiceEtendu = (props: LegalScreenProps) => (
  <EchelleEtendue>
    <TermsOfService {...props} />
  </EchelleEtendue>
);

export const TermsOfServiceScreen = TermsOfServiceEtendu;
