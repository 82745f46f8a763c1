import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { MESURES_V2 } from '#/design/tokens/layout';
import { type ActionEntete, EnteteV2 } from '#/ui/pages/EnteteV2';
import { EchelleEtendue } from '#/ui/text/textScale';

interface WalletPageProps {
  titre: string;
  actions?: ActionEntete[];
  testID: string;
  children: ReactNode;
}

/** The frame of the screens that the wallet leads to. */
export function WalletPage({ titre, actions, testID, children }: WalletPageProps) {
  const navigation = useNavigation();
  const { page } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  return (
    <EchelleEtendue>
      <View style={[styles.page, { backgroundColor: page, paddingTop: top }]} testID={testID}>
        <EnteteV2 actions={actions} onRetour={() => navigation.goBack()} titre={titre} titreDetail />
        {children}
      </View>
    </EchelleEtendue>
  );
}

/** For what scrolls in it, which ends above the system's bar. */
export const usePageEnd = () => ({ paddingBottom: useSafeAreaInsets().bottom + MESURES_V2.sections });

const styles = StyleSheet.create({ page: { flex: 1 } });
