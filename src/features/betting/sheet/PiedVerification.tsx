import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { TEST_IDS } from '#/core/testIds';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import type { PariDemande } from '#/features/betting/placement/pariDemande';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { EtatDeLEnvoi } from './EtatDeLEnvoi';

interface PiedVerificationProps {
  demande: PariDemande;
  /** What has changed while the member was reading, so that this bet can't leave. */
  contradiction: string | null;
  enCours: boolean;
  onConfirmer: () => void;
  onRevoir: () => void;
}

/** Sends the bet, and says what becomes of it until there is a result. */
export function PiedVerification({ demande, contradiction, enCours, onConfirmer, onRevoir }: PiedVerificationProps) {
  const { t } = useTranslation();
  const { erreur } = useRefonteV2();
  if (contradiction) {
    return (
      <View style={styles.arret}>
        <TexteV2
          accessibilityRole="alert"
          align="center"
          couleur={erreur}
          testID="pari-contradiction"
          typo="corpsSerre"
        >
          {contradiction}
        </TexteV2>
        <BoutonV2
          libelle={t('refonteV2.parier.revoir')}
          onPress={onRevoir}
          pleineLargeur
          taille="feuille"
          testID="pari-revoir"
          variante="encre"
        />
      </View>
    );
  }
  const montant = formatZuv(demande.amount);
  return (
    <View>
      <EtatDeLEnvoi enCours={enCours} estDefi={Boolean(demande.defi)} />
      <BoutonV2
        chargement={enCours}
        libelle={demande.defi ? t('refonteV2.parier.envoyerDefi') : t('refonteV2.parier.miser', { montant })}
        onPress={onConfirmer}
        pleineLargeur
        taille="feuille"
        testID={TEST_IDS.BETTING.CONFIRM_BUTTON}
        variante="principal"
      />
    </View>
  );
}

const styles = StyleSheet.create({ arret: { gap: ESPACES_V2.ml } });
