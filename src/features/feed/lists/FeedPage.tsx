import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { MESURES_V2 } from '#/design/tokens/layout';
import { EnteteV2 } from '#/ui/pages/EnteteV2';
import { EchelleEtendue } from '#/ui/text/textScale';

/** The frame of the screens that the feed leads to. */
export function FeedPage({ titre, testID, children }: { titre: string; testID: string; children: ReactNode }) {
  const navigation = useNavigation();
  const { page } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  return (
    <EchelleEtendue>
      <View style={[styles.page, { backgroundColor: page, paddingTop: top }]} testID={testID}>
        <EnteteV2 onRetour={() => navigation.goBack()} titre={titre} titreDetail />
        {children}
      </View>
    </EchelleEtendue>
  );
}

/** For the content of its list, which ends above the system's bar. */
export const useListEnd = () => ({ paddingBottom: useSafeAreaInsets().bottom + MESURES_V2.sections });

const styles = StyleSheet.create({ page: { flex: 1 } });
