import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { EntetePageV2 } from '#/ui/settingsKit/EntetePageV2';

interface PageDocumentProps {
  titre: string;
  onRetour: () => void;
  testID: string;
  testIDRetour: string;
  children: ReactNode;
}

export function PageDocument({ titre, onRetour, testID, testIDRetour, children }: PageDocumentProps) {
  const { page } = useRefonteV2();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.plein, { backgroundColor: page, paddingTop: top }]} testID={testID}>
      <EntetePageV2 onRetour={onRetour} testIDRetour={testIDRetour} titre={titre} />
      <ScrollView contentContainerStyle={[styles.contenu, { paddingBottom: bottom + ESPACES_V2.xl }]}>
        {children}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  plein: { flex: 1 },
  contenu: { paddingTop: ESPACES_V2.m, paddingHorizontal: MESURES_V2.marge },
});
