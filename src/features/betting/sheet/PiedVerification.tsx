import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { TEST_IDS } from '#/features/auth/testIds';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { EtatDeLEnvoi } from './EtatDeLEnvoi';

interface PiedVerificationProps {
  miseCentimes: number;
  /** Bets closed while the member was reading. */
  fermes: boolean;
  enCours: boolean;
  estDefi: boolean;
  onConfirmer: () => void;
}

/** Sends the bet, and says what becomes of it until there is a result. */
export function PiedVerification({ miseCentimes, fermes, enCours, estDefi, onConfirmer }: PiedVerificationProps) {
  const { t } = useTranslation();
  const montant = formatZuv(miseCentimes);
  const libelle = estDefi ? t('refonteV2.parier.envoyerDefi') : t('refonteV2.parier.miser', { montant });
  return (
    <View>
      <EtatDeLEnvoi enCours={enCours} />
      <BoutonV2
        chargement={enCours}
        desactive={fermes}
        libelle={fermes ? t('refonte.pari.refus.parisFermes') : libelle}
        onPress={onConfirmer}
        pleineLargeur
        taille="feuille"
        testID={TEST_IDS.BETTING.CONFIRM_BUTTON}
        variante="principal"
      />
    </View>
  );
}
