import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { EchelleEtendue } from '#/ui/text/textScale';
import { EnteteGestion } from './EnteteGestion';

interface ManagementPageProps {
  titre: string;
  droite?: ReactNode;
  testID: string;
  children: ReactNode;
}

/** The frame of the screens that manage a league. */
export function ManagementPage({ titre, droite, testID, children }: ManagementPageProps) {
  const navigation = useNavigation();
  const { page } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  return (
    <EchelleEtendue>
      <View style={[styles.page, { backgroundColor: page, paddingTop: top }]} testID={testID}>
        <EnteteGestion droite={droite} onRetour={() => navigation.goBack()} titre={titre} />
        {children}
      </View>
    </EchelleEtendue>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
