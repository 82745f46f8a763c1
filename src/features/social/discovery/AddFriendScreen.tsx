import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDoor } from '#/core/navigation/doors';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { EnteteV2 } from '#/ui/pages/EnteteV2';
import { EchelleEtendue } from '#/ui/text/textScale';
import { ContenuDecouvrir } from './ContenuDecouvrir';

export function AddFriendScreen() {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  const navigation = useNavigation();
  const openScanner = useDoor('ScannerQr');
  const scan = { icone: 'scanner', libelle: t('addFriend.scanCode'), testID: 'discover-scanner' };
  return (
    <EchelleEtendue>
      <View style={[styles.page, { backgroundColor: page, paddingTop: top }]} testID="add-friend-screen">
        <ContenuDecouvrir
          entete={
            <EnteteV2
              actions={[{ ...scan, onPress: openScanner }]}
              onRetour={() => navigation.goBack()}
              titre={t('discover.screenTitle')}
              titreDetail
            />
          }
        />
      </View>
    </EchelleEtendue>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
