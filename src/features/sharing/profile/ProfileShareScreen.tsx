import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDoor } from '#/core/navigation/doors';
import type { Routes } from '#/core/navigation/navigationRef';
import { useIsOnline } from '#/core/network/useIsOnline';
import { useSession } from '#/core/session/SessionContext';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { EnteteV2 } from '#/ui/pages/EnteteV2';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { EchelleEtendue } from '#/ui/text/textScale';
import { CarteEtActions } from './CarteEtActions';
import { usePlayerCard } from './usePlayerCard';

/** A member's player card, to share, to save or to have scanned. */
export function ProfileShareScreen({ navigation, route }: NativeStackScreenProps<Routes, 'ProfileShare'>) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { top } = useSafeAreaInsets();
  const { user } = useSession();
  const userId = route.params?.userId;
  const autreId = userId && userId !== user?.id ? userId : undefined;
  // The scanner has a door to this page: going back and forth must not pile them up.
  const ouvrirScanner = useDoor('ScannerQr', 'revisit');
  const scanner = {
    icone: 'scanner',
    libelle: t('refonte.carteProfil.scanner'),
    onPress: () => ouvrirScanner(),
    testID: 'carte-profil-scanner',
  };
  return (
    <EchelleEtendue>
      <View style={[styles.page, { backgroundColor: p.page, paddingTop: top }]} testID="carte-profil-page">
        <EnteteV2
          actions={autreId ? [] : [scanner]}
          onRetour={navigation.goBack}
          titre={t(autreId ? 'refonte.carteProfil.titreAutre' : 'refonte.carteProfil.titreMoi')}
          titreDetail
        />
        <Contenu autreId={autreId} key={autreId} />
      </View>
    </EchelleEtendue>
  );
}

function Contenu({ autreId }: { autreId: string | undefined }) {
  const { t } = useTranslation();
  const enLigne = useIsOnline();
  const { absence, carte, lien } = usePlayerCard(autreId);
  if (!absence) return <CarteEtActions carte={carte} lien={lien} />;
  if (!absence.aEchoue && enLigne) return <EtatV2 type="chargement" />;
  return (
    <EtatV2
      action={{ libelle: t('common.retry'), onPress: absence.reessayer }}
      phrase={t('refonteV2.monProfil.carte.echecChargement')}
      type={enLigne ? 'erreur' : 'horsLigne'}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
