import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { TEST_IDS } from '#/core/testIds';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { useFenetreCourte } from '#/features/betting/steps/useFenetreCourte';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { DeuxSuites } from './DeuxSuites';
import type { Preparation } from './usePreparation';

/** What the bet still lacks; null when it can be read back. */
function ceQuiManque({ ouverts, issue, solde, mise, etatMise, depasseLeSolde }: Preparation) {
  if (!ouverts) return 'refonte.pari.refus.parisFermes';
  if (depasseLeSolde || (solde !== null && !mise.suffisant)) return 'refonte.pari.refus.solde';
  if (!issue) return 'refonteV2.parier.choisirUnCamp';
  return solde === null || etatMise !== 'ok' ? 'refonteV2.parier.verifier' : null;
}

interface PiedChoixProps {
  pari: Preparation;
  onPool: (() => void) | undefined;
  onVerifier: () => void;
}

export function PiedChoix({ pari, onPool, onVerifier }: PiedChoixProps) {
  const { t } = useTranslation();
  const manque = ceQuiManque(pari);
  const courte = useFenetreCourte();
  return (
    <View style={styles.pied}>
      {courte ? <DeuxSuites onPool={onPool} pari={pari} /> : null}
      <BoutonV2
        desactive={manque !== null}
        libelle={t(manque ?? 'refonteV2.parier.verifier')}
        onPress={onVerifier}
        pleineLargeur
        taille="feuille"
        testID={TEST_IDS.BETTING.SUBMIT_BUTTON}
        variante="principal"
      />
    </View>
  );
}

const styles = StyleSheet.create({ pied: { gap: ESPACES_V2.m } });
