import { type RouteProp, useRoute } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Routes } from '#/core/navigation/navigationRef';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { LienCouloir } from '#/features/onboarding/corridor/kit/LienCouloir';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { avecCouloirSombre } from '#/ui/corridor/CouloirSombre';
import { TexteV2 } from '#/ui/text/TexteV2';
import { ExemplesDAlertes } from './ExemplesDAlertes';
import { FeuilleQuiMonte } from './FeuilleQuiMonte';
import { PariConfirme, type PariPlace } from './PariConfirme';
import { useActivation } from './useActivation';

function usePariPlace(): PariPlace | null {
  const { stakeZuv, campName } = useRoute<RouteProp<Routes, 'NotificationsPrimer'>>().params ?? {};
  return stakeZuv !== undefined && campName ? { stakeZuv, campName } : null;
}

function Raison({ pari }: { pari: PariPlace | null }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  return (
    <>
      <TexteV2 accessibilityRole="header" typo="titreEcran">
        {t(pari ? 'onboarding.notifPrimerTitle' : 'onboarding.notifPrimerTitleGeneric')}
      </TexteV2>
      <TexteV2 couleur={p.texteSecondaire} style={styles.raison}>
        {pari ? (
          <>
            {t('onboarding.notifPrimerBodyBefore')}
            <TexteV2 typo="corpsFort">{pari.campName}</TexteV2>
            {t('onboarding.notifPrimerBodyAfter')}
          </>
        ) : (
          t('onboarding.notifPrimerBodyGeneric')
        )}
      </TexteV2>
    </>
  );
}

/** The last step asks to show notifications, once the newcomer knows what for. */
function Ecran() {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  const { enCours, activer, remettre } = useActivation();
  const pari = usePariPlace();
  return (
    <View style={[styles.page, { backgroundColor: page, paddingTop: top }]} testID="notifications-primer-screen">
      {pari ? <PariConfirme {...pari} /> : <ExemplesDAlertes />}
      <FeuilleQuiMonte>
        <Raison pari={pari} />
        <BoutonV2
          chargement={enCours}
          libelle={t('onboarding.notifPrimerEnable')}
          onPress={activer}
          pleineLargeur
          style={styles.activer}
          taille="grand"
          testID="notifications-enable"
          variante="principal"
        />
        <LienCouloir libelle={t('onboarding.notifLater')} onPress={remettre} testID="notifications-later" />
      </FeuilleQuiMonte>
    </View>
  );
}

export const NotificationsPrimerScreen = avecCouloirSombre(Ecran);

const styles = StyleSheet.create({
  page: { flex: 1 },
  raison: { marginTop: ESPACES_V2.m },
  activer: { marginTop: ESPACES_V2.xl, marginBottom: ESPACES_V2.xs },
});
