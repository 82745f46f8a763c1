import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { MESURES_V2 } from '#/design/tokens/layout';
import { EchelleEtendue } from '#/ui/text/textScale';
import { type ActionEntete, EnteteV2 } from './EnteteV2';

interface DetailPageProps {
  titre: string;
  actions?: ActionEntete[];
  testID: string;
  children: ReactNode;
}

/** The frame of a screen about one thing: a way back, a small title, and texts that may grow very large. */
export function DetailPage({ titre, actions, testID, children }: DetailPageProps) {
  const navigation = useNavigation();
  const { page } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  const back = () => {
    if (navigation.canGoBack()) navigation.goBack();
  };
  return (
    <EchelleEtendue>
      <View style={[styles.page, { backgroundColor: page, paddingTop: top }]} testID={testID}>
        <EnteteV2 actions={actions} onRetour={back} titre={titre} titreDetail />
        {children}
      </View>
    </EchelleEtendue>
  );
}

/** For what scrolls in it, which ends above the system's bar. */
export const usePageEnd = () => ({ paddingBottom: useSafeAreaInsets().bottom + MESURES_V2.sections });

const styles = StyleSheet.create({ page: { flex: 1 } });
