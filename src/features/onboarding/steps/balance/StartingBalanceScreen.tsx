import { type RouteProp, useRoute } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { formatNombre, formatZuv } from '#/core/format/amounts';
import { type Routes, useAppNavigation } from '#/core/navigation/navigationRef';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { useBalanceConnu } from '#/features/auth/balance';
import { useAuth } from '#/features/auth/useAuth';
import { MIN_BET_AMOUNT } from '#/features/betting/rules/stakes';
import { EnTeteCouloir } from '#/features/onboarding/corridor/kit/EnTeteCouloir';
import { LienCouloir } from '#/features/onboarding/corridor/kit/LienCouloir';
import { PiedCouloir } from '#/features/onboarding/corridor/kit/PiedCouloir';
import { TitreCouloir } from '#/features/onboarding/corridor/kit/TitreCouloir';
import { ONBOARDING_STEP } from '#/features/onboarding/corridor/steps';
import { useRetourVerrouille } from '#/features/onboarding/steps/useRetourVerrouille';
import { useVersLesNotifications } from '#/features/onboarding/steps/useVersLesNotifications';
import { usePalierEnMots } from '#/features/predictions/usePalierEnMots';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Registre } from '#/ui/controls/Registre';
import { avecCouloirSombre } from '#/ui/corridor/CouloirSombre';
import { CarteSoldeDepart } from './CarteSoldeDepart';
import { peutParier, soldeDeDepart } from './soldeDeDepart';
import { useSoldeQuiMonte } from './useSoldeQuiMonte';

function useRegles() {
  const { t } = useTranslation();
  return [
    {
      libelle: t('refonteV2.couloir.solde.premierPari'),
      valeur: t('refonteV2.couloir.solde.auMoins', { montant: formatZuv(MIN_BET_AMOUNT) }),
    },
    {
      libelle: t('refonteV2.couloir.solde.siTuGagnes'),
      valeur: t('refonteV2.couloir.solde.taMiseEtCelleDenFace'),
    },
    { libelle: t('refonteV2.couloir.solde.commission'), valeur: t('refonteV2.couloir.solde.surLeGagnant') },
  ];
}

function Pied({ pari }: { pari: boolean }) {
  const { t } = useTranslation();
  const navigation = useAppNavigation();
  const { definirEtapeOnboarding } = useAuth();
  const passer = useVersLesNotifications();
  const parier = () => {
    definirEtapeOnboarding('FirstBet');
    navigation.navigate('FirstBet');
  };
  return (
    <PiedCouloir>
      <BoutonV2
        libelle={t(pari ? 'onboarding.balanceCta' : 'common.continue')}
        onPress={pari ? parier : () => passer()}
        pleineLargeur
        taille="grand"
        testID="starting-balance-cta"
        variante="principal"
      />
      {pari ? (
        <LienCouloir libelle={t('onboarding.notifLater')} onPress={() => passer()} testID="starting-balance-later" />
      ) : null}
    </PiedCouloir>
  );
}

/** What the new account starts with, and the three rules of a bet. */
function Ecran() {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  const { user } = useAuth();
  const { balanceZuv } = useRoute<RouteProp<Routes, 'StartingBalance'>>().params ?? {};
  const connu = useBalanceConnu();
  // The session keeps the record with which the account was opened, perhaps before its first ZUV were there.
  const solde = soldeDeDepart(balanceZuv, user && { balance: connu ?? user.balance });
  const montre = useSoldeQuiMonte(solde);
  useRetourVerrouille();
  return (
    <View style={[styles.page, { backgroundColor: page, paddingTop: top }]} testID="starting-balance-screen">
      <EnTeteCouloir etape={ONBOARDING_STEP.balance} />
      <ScrollView contentContainerStyle={styles.contenu} showsVerticalScrollIndicator={false} style={styles.page}>
        <TitreCouloir sousTitre={t('onboarding.balanceMessageTitle')} titre={t('onboarding.balanceLabel')} />
        <CarteSoldeDepart
          identifiant={user?.id ?? ''}
          lecture={t('onboarding.balanceA11y', { amount: formatNombre(solde) })}
          palier={usePalierEnMots()}
          pseudo={user?.username}
          solde={formatNombre(montre)}
          testIDSolde="starting-balance-amount"
        />
        <Registre lignes={useRegles()} />
      </ScrollView>
      <Pied pari={peutParier(solde)} />
    </View>
  );
}

export const StartingBalanceScreen = avecCouloirSombre(Ecran);

const styles = StyleSheet.create({
  page: { flex: 1 },
  contenu: {
    gap: ESPACES_V2.xl,
    paddingTop: ESPACES_V2.m,
    paddingBottom: ESPACES_V2.xl,
    paddingHorizontal: MESURES_V2.marge,
  },
});
