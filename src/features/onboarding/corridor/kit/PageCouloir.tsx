import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppNavigation } from '#/core/navigation/navigationRef';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { EnTeteCouloir } from './EnTeteCouloir';

interface PageProps {
  etape?: number;
  testID: string;
  children: ReactNode;
}

/** The ground of a step, with the way back and the gauge. */
export function PageCouloir({ etape, testID, children }: PageProps) {
  const { page } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  const navigation = useAppNavigation();
  return (
    <View style={[styles.page, { backgroundColor: page, paddingTop: top }]} testID={testID}>
      {/* A link can open a step that has nothing behind it. */}
      <EnTeteCouloir etape={etape} onRetour={navigation.canGoBack() ? () => navigation.goBack() : undefined} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
